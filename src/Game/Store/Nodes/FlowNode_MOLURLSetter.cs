using System.Text;

namespace VIDA;

/// <summary>Writes down the address of the store on the web, which learns from it who comes.</summary>
[NodeType("Payment/MOLURL", DefaultNodeColor)]
[Pin(0, "set", PinTypes.Input, 0), Pin(1, "done", PinTypes.Output, 1)]
public class FlowNode_MOLURLSetter : FlowNode
{
    public string molURL = "https://store.tessaril.example/mol/?", urlVariableSaveName = "MOL_URL";

    public override void OnActivate(int pinID)
    {
        string language = GameUtility.Config_Language is "english" or "french" or "german" or "spanish" ? GameUtility.ConvertLanguageToISO639(GameUtility.Config_Language) : ""; // the store knows no others
        string query = $"player_id={GameManager.Instance.DeviceId}&language={language}&app_ver={Network.Version}";
        FlowNode_Variable.Set(urlVariableSaveName, molURL + Uri.EscapeDataString(Convert.ToBase64String(Encoding.UTF8.GetBytes(query))));
        ActivateOutputLinks(1);
    }
}
