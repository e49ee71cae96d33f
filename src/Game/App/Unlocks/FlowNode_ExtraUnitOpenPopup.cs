namespace VIDA;

/// <summary>Tells of the quests that wait for a unit which has just joined. They are kept until there is time to tell.</summary>
[NodeType("Quest/ExtraUnitOpenPopup")]
[Pin(PIN_OPEN, "Open", PinTypes.Input), Pin(PIN_CLEAR, "Clear", PinTypes.Input), Pin(PIN_CLOSED, "Closed", PinTypes.Output)]
public class FlowNode_ExtraUnitOpenPopup : FlowNode
{
    public const int PIN_OPEN = 0, PIN_CLEAR = 1, PIN_CLOSED = 100;

    private static readonly List<string> s_QuestIds = [];

    public static void ReserveOpenExtraQuestPopup(string? unit_iname)
    {
        if (GameManager.Instance.GetOpenUnitQuestParam(unit_iname) is { } quest && quest.IsAvailable() && !s_QuestIds.Contains(quest.iname)) s_QuestIds.Add(quest.iname);
    }

    /// <returns>Whether there was anything to tell.</returns>
    public static bool OpenPopup(Action? onClose)
    {
        string[] lines = [.. s_QuestIds.Select(GameManager.Instance.FindQuest).OfType<QuestParam>().Select(static quest => LocalizedText.Get("sys.EXTRAOPEN_MSG", quest.name))];
        if (lines.Length == 0) return false;
        UIUtility.SystemMessage(LocalizedText.Get("sys.EXTRAOPEN_TITLE"), string.Join('\n', lines), _ => onClose?.Invoke());
        s_QuestIds.Clear();
        return true;
    }

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_CLEAR) s_QuestIds.Clear();
        else if (pinID == PIN_OPEN && !OpenPopup(Close)) Close();

        void Close() => ActivateOutputLinks(PIN_CLOSED);
    }
}
