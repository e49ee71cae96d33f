namespace VIDA;

/// <summary>What can be found in a quest.</summary>
public class QuestDropItemList : Component
{
    public GameObject? ItemTemplate;

    /// <summary>So many have room.</summary>
    public int Most = int.MaxValue;

    public virtual void Refresh()
    {
        ItemTemplate.ClearCopies();
        if (DataSource.FindDataOfClass<QuestParam>(GameObject, null) is not { } quest || QuestDropParam.Instance is not { } drops) return;
        ItemTemplate.Repeat(drops.GetQuestDropItemParamList(quest.iname, GlobalVars.GetDropTableGeneratedDateTime()).Take(Most), static (icon, drop) =>
        {
            if (drop.itemParam is { } item) DataSource.Bind(icon, item);
            else DataSource.Bind(icon, drop.conceptCardParam);
        }, Transform);
    }

    protected override void Start()
    {
        ItemTemplate.OrNull()?.SetActive(false);
        Refresh();
    }
}
