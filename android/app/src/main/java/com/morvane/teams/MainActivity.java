package com.morvane.teams;

import android.content.pm.ActivityInfo;
import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    static volatile boolean isInFront;

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        registerPlugin(SharedPrefMigrationPlugin.class);
        super.onCreate(savedInstanceState);
        EdgeToEdge.enable(this);
        // Phones stay upright, tablets turn.
        if (getResources().getConfiguration().smallestScreenWidthDp < 550) {
            setRequestedOrientation(ActivityInfo.SCREEN_ORIENTATION_USER_PORTRAIT);
        }
        // A phone without a web view shows a page that says so, and has no bridge.
        if (getBridge() != null) getBridge().getWebView().getSettings().setTextZoom(100);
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
