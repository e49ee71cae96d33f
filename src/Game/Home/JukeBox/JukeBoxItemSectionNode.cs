namespace VIDA;

/// <summary>A section of the jukebox. The wheel may show it more than once.</summary>
public class JukeBoxItemSectionParam(JukeBoxSectionParam section) : ContentSource.Param
{
    private readonly List<JukeBoxItemSectionNode> mNodeList = [];

    public JukeBoxSectionParam SectionParam => section;
    public Action? OnClickAction { get; set; }
    public bool IsCurrent { get; private set; }
    public bool IsNewBadge { get; private set; }

    public void Mark(bool isCurrent, bool isNew)
    {
        (IsCurrent, IsNewBadge) = (isCurrent, isNew);
        foreach (var node in mNodeList) node.Show(this);
    }

    public override void OnSetup(ContentNode node)
    {
        if (node is not JukeBoxItemSectionNode page) return;
        if (!mNodeList.Contains(page)) mNodeList.Add(page);
        page.Show(this);
    }

    public override void OnClick(ContentNode node) => OnClickAction?.Invoke();
}

public class JukeBoxItemSectionNode : ContentNode
{
    /// <summary>One picture for each section, in their order.</summary>
    public ImageArray? ImageArraySection;
    public GameObject? GoActive, NewBadge;

    public void Show(JukeBoxItemSectionParam row)
    {
        ImageArraySection.OrNull()?.ImageIndex = row.id;
        GameUtility.SetGameObjectActive(GoActive, row.IsCurrent);
        GameUtility.SetGameObjectActive(NewBadge, row.IsNewBadge);
        DataSource.Bind(GameObject, row.SectionParam);
        GameParameter.UpdateAll(GameObject);
    }
}
