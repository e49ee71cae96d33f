using System.Collections;

namespace VIDA;

/// <summary>Tells of clothes that have just come, one after the other.</summary>
[NodeType("UI/SkinUnlockWindow")]
[Pin(PIN_OPEN, "Open", PinTypes.Input), Pin(PIN_CLOSED, "Closed", PinTypes.Output)]
public class FlowNode_SkinUnlockWindow : FlowNode
{
    public const int PIN_OPEN = 10, PIN_CLOSED = 1;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_OPEN) return;
        ItemParam?[] news = [.. (GameManager.Instance.Player.Items ?? []).Where(static item => item.IsNewSkin).Select(static item => item.Param)];
        if (news.Length > 0) StartTask(Tell(news));
        else ActivateOutputLinks(PIN_CLOSED);
    }

    private IEnumerator Tell(ItemParam?[] news)
    {
        yield return GameManager.Instance.SkinUnlockPopup(news);
        ActivateOutputLinks(PIN_CLOSED);
    }
}
