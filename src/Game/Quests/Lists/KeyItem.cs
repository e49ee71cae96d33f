namespace VIDA;

/// <summary>An item that opens a chapter, and how many of it.</summary>
public class KeyItem
{
    public string iname;
    public int num;

    public bool IsHasItem() => GameManager.Instance.Player.GetItemAmount(iname) >= num;
    public bool IsHas() => GameManager.Instance.Player.GetItemAmount(iname) > 0;

    /// <summary>What to tell whoever has too few, with the quests that have more.</summary>
    public string WhyTooFew()
    {
        var item = GameManager.Instance.MasterParam.GetItemParam(iname)!;
        return LocalizedText.Get("sys.KEYQUEST_OUTOFKEY", item.name, string.Join('\n', DropQuestList.QuestsWith(item).Select(static quest => $"{quest.Chapter?.name} · {quest.name}")));
    }
}
