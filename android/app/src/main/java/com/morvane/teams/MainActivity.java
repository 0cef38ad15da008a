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
        // What Android brings back still has its old intent, whose link or message was opened long ago.
        boolean isFromRecentApps = (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
        if (savedInstanceState != null || isFromRecentApps) setIntent(new Intent());

        registerPlugin(SharedPrefMigrationPlugin.class);
        super.onCreate(savedInstanceState);
        EdgeToEdge.enable(this);
        // Phones stay upright, tablets turn.
        if (getResources().getConfiguration().smallestScreenWidthDp < 550) {
            setRequestedOrientation(ActivityInfo.SCREEN_ORIENTATION_USER_PORTRAIT);
        }
        // A phone without a web view shows a page that says so, and has no bridge.
        if (getBridge() == null) return;
        getBridge().getWebView().getSettings().setTextZoom(100);
        if (!getBridge().isMinimumWebViewInstalled()) offerNewerWebView();
    }

    /** An old one can't read the app's code. Google Play has the newer one, with a button in the user's language. */
    private void offerNewerWebView() {
        String name = WebView.getCurrentWebViewPackage().packageName;
        try {
            startActivity(new Intent(Intent.ACTION_VIEW, Uri.parse("market://details?id=" + name)));
        } catch (ActivityNotFoundException phoneWithoutStore) {
            // Its owner knows another way to renew it.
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
