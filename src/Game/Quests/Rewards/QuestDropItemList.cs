namespace VIDA;

/// <summary>What can be found in a quest.</summary>
public class QuestDropItemList : Component
{
    public GameObject? ItemTemplate;

    /// <summary>Shows only where there is something.</summary>
    public GameObject? Heading;

    /// <summary>So many have room.</summary>
    public int Most = int.MaxValue;

    /// <summary>In the last place, if there are more. Leads to the rest.</summary>
    public Component? More;

    public virtual void Refresh()
    {
        var finds = DataSource.FindDataOfClass<QuestParam>(GameObject, null) is { } quest && QuestDropParam.Instance is { } drops
            ? drops.GetQuestDropItemParamList(quest.iname, GlobalVars.GetDropTableGeneratedDateTime())
            : [];
        GameUtility.SetGameObjectActive(Heading, finds.Count > 0);
        ItemTemplate.RepeatWithin(Most, More, finds, static (icon, drop) =>
        {
            if (drop.itemParam is { } item) DataSource.Bind(icon, item);
            else DataSource.Bind(icon, drop.conceptCardParam);
        });
    }

    protected override void Start()
    {
        ItemTemplate.OrNull()?.SetActive(false);
        Refresh();
    }
}
