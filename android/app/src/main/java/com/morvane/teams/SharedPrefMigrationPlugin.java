package com.morvane.teams;

import android.content.Context;
import com.getcapacitor.JSArray;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.util.Set;

/** Reads the preferences of the previous app, which had the same application id. */
@CapacitorPlugin(name = "SharedPrefMigration")
public class SharedPrefMigrationPlugin extends Plugin {

    @PluginMethod
    public void getBoolean(PluginCall call) {
        Object value = read(call);
        answer(call, value instanceof Boolean ? value : null);
    }

    @PluginMethod
    public void getString(PluginCall call) {
        Object value = read(call);
        answer(call, value instanceof String ? value : null);
    }

    @PluginMethod
    public void getStringSet(PluginCall call) {
        Object value = read(call);
        answer(call, value instanceof Set<?> texts ? new JSArray(texts) : null);
    }

    private Object read(PluginCall call) {
        String file = getContext().getPackageName() + "_preferences";
        return getContext().getSharedPreferences(file, Context.MODE_PRIVATE).getAll().get(call.getString("key"));
    }

    private void answer(PluginCall call, Object value) {
        call.resolve(new JSObject().put("value", value));
    }
}
