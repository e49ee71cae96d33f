namespace VIDA;

/// <summary>Tells the server which language is set, or goes back to English. Players choose with <see cref="FlowNode_TakeLanguage"/>.</summary>
[NodeType("System/ChangeLanguage", DefaultNodeColor)]
[Pin(1, "Change To English", PinTypes.Input, 0)]
[Pin(2, "Change To Japanese", PinTypes.Input, 1)]
[Pin(3, "Change To French", PinTypes.Input, 2)]
[Pin(4, "Change To German", PinTypes.Input, 3)]
[Pin(5, "Change To Spanish", PinTypes.Input, 4)]
[Pin(101, "Change To System Language", PinTypes.Input, 5)]
[Pin(102, "Send API Set Language", PinTypes.Input, 6)]
[Pin(10, "Finished", PinTypes.Output, 7)]
public class FlowNode_ChangeLanguage : FlowNode_Network
{
    public override void OnActivate(int pinID)
    {
        if (pinID == 102)
        {
            ExecRequest(new ReqSetLanguage(GameUtility.Config_Language, ResponseCallback));
            return;
        }
        GameUtility.Config_Language = LocalizedText.LanguageCode = GameUtility.Lang_en;
        LocalizedText.UnloadAll();
        ActivateOutputLinks(10);
    }

    public override void OnSuccess(WWWResult www)
    {
        if (ReadBody<Json_PlayerDataAll>(www) is null)
        {
            OnRetry();
            return;
        }
        Network.RemoveAPI();
        ActivateOutputLinks(10);
    }
}
