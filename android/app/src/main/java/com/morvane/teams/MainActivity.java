package com.morvane.teams;

import android.content.ActivityNotFoundException;
import android.content.Intent;
import android.content.pm.ActivityInfo;
import android.net.Uri;
import android.os.Bundle;
import android.webkit.WebView;
import androidx.activity.EdgeToEdge;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    static volatile boolean isInFront;

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        // A restored activity keeps its old intent. Its link or notification was opened long ago.
        boolean isFromRecentApps = (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
        if (savedInstanceState != null || isFromRecentApps) setIntent(new Intent());

        registerPlugin(SharedPrefMigrationPlugin.class);
        super.onCreate(savedInstanceState);
        EdgeToEdge.enable(this);
        // Lock phones to portrait. Tablets can rotate.
        if (getResources().getConfiguration().smallestScreenWidthDp < 550) {
            setRequestedOrientation(ActivityInfo.SCREEN_ORIENTATION_USER_PORTRAIT);
        }
        // Capacitor has no bridge on devices without a WebView, and shows an error page.
        if (getBridge() == null) return;
        getBridge().getWebView().getSettings().setTextZoom(100);
        if (!getBridge().isMinimumWebViewInstalled()) offerNewerWebView();
    }

    /** Opens the WebView's page on Google Play, because an outdated WebView can't run the app. */
    private void offerNewerWebView() {
        String name = WebView.getCurrentWebViewPackage().packageName;
        try {
            startActivity(new Intent(Intent.ACTION_VIEW, Uri.parse("market://details?id=" + name)));
        } catch (ActivityNotFoundException phoneWithoutStore) {
            // Without Google Play, users have to update the WebView themselves.
        }
    }

    @Override
    public void onStart() {
        super.onStart();
        isInFront = true;
    }

    @Override
    public void onStop() {
        isInFront = false;
        super.onStop();
    }
}
