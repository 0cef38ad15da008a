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

/** Shows data-only messages while the app is in the background. Android itself shows all others. */
public class PushService extends MessagingService {

    @Override
    public void onMessageReceived(@NonNull RemoteMessage message) {
        boolean isDataOnly = message.getNotification() == null;
        if (isDataOnly && !MainActivity.isInFront) show(message.getMessageId(), message.getData());
        else super.onMessageReceived(message);
    }

    private void show(String messageId, Map<String, String> data) {
        // Use the same extras as Firebase's own notifications, so that taps are handled in the same way.
        Intent open = new Intent(this, MainActivity.class).putExtra("google.message_id", messageId);
        for (Map.Entry<String, String> entry : data.entrySet()) open.putExtra(entry.getKey(), entry.getValue());

        // With a random id, a notification doesn't replace an earlier one.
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
