using static VIDA.PinTypes;

namespace VIDA;

/// <summary>Tells which kinds of quests there are for several players.</summary>
[Pin(100, "TestExist", Input), Pin(0, "None", Output), Pin(1, "NormalOnly", Output), Pin(2, "EventOnly", Output), Pin(3, "Both", Output)]
public class FlowNode_MultiPlayCheckQuestCategory : FlowNode
{
    public override void OnActivate(int pinID)
    {
        var quests = GameManager.Instance.Quests.Where(static quest => quest.IsMulti).ToLookup(static quest => quest.IsMultiEvent);
        ActivateOutputLinks((quests.Contains(false) ? 1 : 0) + (quests.Contains(true) ? 2 : 0));
    }
}

/// <summary>Shows what the server has said about the last request that it refused.</summary>
[Pin(10, "Open", Input), Pin(100, "Closed", Output)]
public class FlowNode_MultiPlayErrorMessage : FlowNode
{
    private GameObject? winGO;

    public override void OnActivate(int pinID)
    {
        if (pinID != 10) return;
        winGO = UIUtility.SystemMessage(Network.ErrorText, _ =>
        {
            if (!winGO) return;
            winGO = null;
            ActivateOutputLinks(100);
        });
        Network.ResetError();
    }
}

/// <summary>Its text names what the room service stumbled over last, as a number.</summary>
public class FlowNode_MessagePhotonBox : FlowNode_MessageBox
{
    protected override string Words => LocalizedText.Get(Text, (int)PhotonManager.Instance.LastError);
}
