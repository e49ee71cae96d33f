/*
 * Chooses between two ways through a graph by the country an outside service reports. The trigger
 * starts Ask, which waits for the answer without blocking the game, and IsBelgium judges it.
 * Without an address, on a network error or on broken JSON, the graph goes on through Others.
 */
using System.Collections;
using Jx;

namespace VIDA;

/// <summary>Where an outside service takes the player to be.</summary>
public class JSONGeoData
{
    public string country;
}

/// <summary>Tells players in Belgium from all others.</summary>
[NodeType("Ulmy/GeoData", DefaultNodeColor)]
[Pin(PIN_IN_TRIGGER, "Trigger", PinTypes.Input)]
[Pin(PIN_OUT_BELGIUM, "Belgium", PinTypes.Output)]
[Pin(PIN_OUT_OTHERS, "Others", PinTypes.Output)]
public class FlowNode_UlmyGeoData : FlowNode
{
    public const int PIN_IN_TRIGGER = 100, PIN_OUT_BELGIUM = 1, PIN_OUT_OTHERS = 2;

    /// <summary>The service that knows places; without one nobody is asked.</summary>
    public static string ServiceAddress { get; set; } = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_TRIGGER) return;
        if (ServiceAddress.Length == 0) ActivateOutputLinks(PIN_OUT_OTHERS);
        else StartTask(Ask());
    }

    private IEnumerator Ask()
    {
        // The trimming allows an address with or without a closing slash. The call stays open
        // across the yield and is disposed of once the output has been activated.
        using var call = new HttpCall("GET", ServiceAddress.TrimEnd('/') + "/json");
        call.Send();
        yield return call;
        ActivateOutputLinks(IsBelgium(call) ? PIN_OUT_BELGIUM : PIN_OUT_OTHERS);
    }

    private static bool IsBelgium(HttpCall call)
    {
        if (call.IsNetworkError)
        {
            EngineLog.Info(call.Error ?? "");
            return false;
        }
        try
        {
            // The match is exact: "BE" or "belgium" would count as Others.
            return JSONParser.parseJSONObject<JSONGeoData>(call.Text).country == "Belgium";
        }
        catch (JSONParser.JSONException e)
        {
            EngineLog.Info(call.Text);
            EngineLog.Exception(e);
            return false;
        }
    }
}
