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
[Pin(100, "Trigger", PinTypes.Input)]
[Pin(1, "Belgium", PinTypes.Output)]
[Pin(2, "Others", PinTypes.Output)]
public class FlowNode_UlmyGeoData : FlowNode
{
    /// <summary>The service that knows places; without one nobody is asked.</summary>
    public static string ServiceAddress { get; set; } = "";

    public override void OnActivate(int pinID)
    {
        if (pinID != 100) return;
        if (ServiceAddress.Length == 0) ActivateOutputLinks(2);
        else StartTask(Ask());
    }

    private IEnumerator Ask()
    {
        using var call = new HttpCall("GET", ServiceAddress.TrimEnd('/') + "/json");
        call.Send();
        yield return call;
        ActivateOutputLinks(IsBelgium(call) ? 1 : 2);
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
