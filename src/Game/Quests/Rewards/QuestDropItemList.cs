namespace VIDA;

/// <summary>What can be found in a quest.</summary>
public class QuestDropItemList : Component
{
    public GameObject? ItemTemplate;

    /// <summary>So many have room.</summary>
    public int Most = int.MaxValue;
    private readonly List<GameObject> mItems = [];

    public virtual void Refresh()
    {
        if (!ItemTemplate) return;
        foreach (var item in mItems) Objects.Destroy(item);
        mItems.Clear();
        if (DataSource.FindDataOfClass<QuestParam>(GameObject, null) is not { } quest || QuestDropParam.Instance is not { } drops) return;
        foreach (var drop in drops.GetQuestDropItemParamList(quest.iname, GlobalVars.GetDropTableGeneratedDateTime()).Take(Most))
        {
            var icon = Objects.Copy(ItemTemplate!);
            if (drop.itemParam is { } item) DataSource.Bind(icon, item);
            else DataSource.Bind(icon, drop.conceptCardParam);
            icon.Transform.SetParent(Transform, false);
            icon.SetActive(true);
            mItems.Add(icon);
            GameParameter.UpdateAll(icon);
        }
    }

    protected override void Start()
    {
        ItemTemplate.OrNull()?.SetActive(false);
        Refresh();
    }
}
