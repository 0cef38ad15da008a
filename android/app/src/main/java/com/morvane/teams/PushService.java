package com.morvane.teams;

import android.app.Notification;
import android.app.NotificationManager;
import android.app.PendingIntent;
import android.content.Intent;
import androidx.annotation.NonNull;
import androidx.core.app.NotificationCompat;
import com.google.firebase.messaging.RemoteMessage;
import io.capawesome.capacitorjs.plugins.firebase.messaging.MessagingService;
import java.util.Map;
import java.util.Random;

/** The phone shows by itself what arrives while the app is closed, except messages that are data only. */
public class PushService extends MessagingService {

    @Override
    public void onMessageReceived(@NonNull RemoteMessage message) {
        boolean isDataOnly = message.getNotification() == null;
        if (isDataOnly && !MainActivity.isInFront) show(message.getMessageId(), message.getData());
        else super.onMessageReceived(message);
    }

    private void show(String messageId, Map<String, String> data) {
        // As the phone does it with its own, so that a tap takes the same way.
        Intent open = new Intent(this, MainActivity.class).putExtra("google.message_id", messageId);
        for (Map.Entry<String, String> entry : data.entrySet()) open.putExtra(entry.getKey(), entry.getValue());

        // A random id: a new notification never takes the place of one that is still shown.
        int id = new Random().nextInt(Integer.MAX_VALUE);
        Notification notification = new NotificationCompat.Builder(this, getString(R.string.notification_channel))
            .setSmallIcon(R.drawable.ic_app_logo)
            .setContentTitle(data.get("title"))
            .setContentText(data.get("body"))
            .setContentIntent(PendingIntent.getActivity(this, id, open, PendingIntent.FLAG_IMMUTABLE))
            .setAutoCancel(true)
            .build();
        getSystemService(NotificationManager.class).notify(id, notification);
    }
}
