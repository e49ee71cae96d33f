/*
 * Stores or reads the idle voice setting in the player preferences. Inputs 1 and 2 write 1 or 0
 * and leave by output 10; input 3 writes nothing and leaves by 11 or 12.
 */
namespace VIDA;

/// <summary>Whether the guide talks by himself when the player does nothing.</summary>
[NodeType("UI/OptionNaviVoice")]
[Pin(PIN_IN_NAVIVOICE_ON, "放置ボイスONにする", PinTypes.Input, PIN_IN_NAVIVOICE_ON)]
[Pin(PIN_IN_NAVIVOICE_OFF, "放置ボイスOFFにする", PinTypes.Input, PIN_IN_NAVIVOICE_OFF)]
[Pin(PIN_IN_NAVIVOICE_CONFIRM, "放置ボイスON状態か？", PinTypes.Input, PIN_IN_NAVIVOICE_CONFIRM)]
[Pin(PIN_OUT_NAVIVOICE_SUCCESS, "設定完了", PinTypes.Output, PIN_OUT_NAVIVOICE_SUCCESS)]
[Pin(PIN_OUT_NAVIVOICE_TRUE, "放置ボイスON状態", PinTypes.Output, PIN_OUT_NAVIVOICE_TRUE)]
[Pin(PIN_OUT_NAVIVOICE_FALSE, "放置ボイスOFF状態", PinTypes.Output, PIN_OUT_NAVIVOICE_FALSE)]
public class FlowNode_OptionNaviVoice : FlowNode
{
    private const int PIN_IN_NAVIVOICE_ON = 1;
    private const int PIN_IN_NAVIVOICE_OFF = 2;
    private const int PIN_IN_NAVIVOICE_CONFIRM = 3;
    private const int PIN_OUT_NAVIVOICE_SUCCESS = 10;
    private const int PIN_OUT_NAVIVOICE_TRUE = 11;
    private const int PIN_OUT_NAVIVOICE_FALSE = 12;
    /// <summary>
    /// Renaming this key would lose the stored choice and bring back the default.
    /// </summary>
    private const string Key = "NAVI_VOICE_OPTION";

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_NAVIVOICE_CONFIRM)
        {
            // A player who never chose counts as on, since the default is 1. Any stored value
            // other than 1 counts as off.
            ActivateOutputLinks(PlayerPrefsUtility.GetInt(Key, 1) == 1 ? PIN_OUT_NAVIVOICE_TRUE : PIN_OUT_NAVIVOICE_FALSE);
            return;
        }
        // Another pin stores nothing, yet still leaves by the success output.
        if (pinID is PIN_IN_NAVIVOICE_ON or PIN_IN_NAVIVOICE_OFF) PlayerPrefsUtility.SetInt(Key, pinID == PIN_IN_NAVIVOICE_ON ? 1 : 0);
        ActivateOutputLinks(PIN_OUT_NAVIVOICE_SUCCESS);
    }
}
