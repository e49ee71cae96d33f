/*
 * Handles two separate jobs. PIN_IN_TELL_SERVER sends the configured language to the server and
 * finishes when OnSuccess has read an answer. Every other pin, whichever language it names, sets
 * English on the spot and finishes without asking the server.
 */
namespace VIDA;

/// <summary>Tells the server which language is set, or goes back to English. Players choose with <see cref="FlowNode_TakeLanguage"/>.</summary>
[NodeType("System/ChangeLanguage", DefaultNodeColor)]
[Pin(PIN_IN_ENGLISH, "Change To English", PinTypes.Input, 0)]
[Pin(PIN_IN_JAPANESE, "Change To Japanese", PinTypes.Input, 1)]
[Pin(PIN_IN_FRENCH, "Change To French", PinTypes.Input, 2)]
[Pin(PIN_IN_GERMAN, "Change To German", PinTypes.Input, 3)]
[Pin(PIN_IN_SPANISH, "Change To Spanish", PinTypes.Input, 4)]
[Pin(PIN_IN_SYSTEM_LANGUAGE, "Change To System Language", PinTypes.Input, 5)]
[Pin(PIN_IN_TELL_SERVER, "Send API Set Language", PinTypes.Input, 6)]
[Pin(PIN_OUT_FINISHED, "Finished", PinTypes.Output, 7)]
public class FlowNode_ChangeLanguage : FlowNode_Network
{
    public const int PIN_IN_ENGLISH = 1, PIN_IN_JAPANESE = 2, PIN_IN_FRENCH = 3, PIN_IN_GERMAN = 4, PIN_IN_SPANISH = 5;
    public const int PIN_IN_SYSTEM_LANGUAGE = 101, PIN_IN_TELL_SERVER = 102;
    public const int PIN_OUT_FINISHED = 10;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_TELL_SERVER)
        {
            ExecRequest(new ReqSetLanguage(GameUtility.Config_Language, ResponseCallback));
            return;
        }
        // The saved setting and the code that LocalizedText uses change together. The loaded texts
        // are dropped after that, so that none of the former language is left.
        GameUtility.Config_Language = LocalizedText.LanguageCode = GameUtility.Lang_en;
        LocalizedText.UnloadAll();
        ActivateOutputLinks(PIN_OUT_FINISHED);
    }

    public override void OnSuccess(WWWResult www)
    {
        // The player data is only tested for being there; nothing is taken from it.
        if (ReadBody<Json_PlayerDataAll>(www) is null)
        {
            OnRetry();
            return;
        }
        Network.RemoveAPI();
        ActivateOutputLinks(PIN_OUT_FINISHED);
    }
}
