namespace VIDA;

/// <summary>A cell of a list of artifacts.</summary>
public class ArtifactIconNode : ContentNode
{
    public ArtifactIcon Icon;
    public GameObject? RecommendObject, SelectObject, EmptyObject, mGvGUsedItem;

    /// <summary>An artifact, or the record of one.</summary>
    public object? Element { get; private set; }

    public void Setup(object? element)
    {
        Element = element;
        GameUtility.SetGameObjectActive(EmptyObject, element is null);
        Icon.GameObject.SetActive(element is not null);
        GameUtility.SetGameObjectActive(mGvGUsedItem, element is ArtifactData { IsUsedInGvG: true });
        DataSource.Bind(GameObject, element as ArtifactData);
        DataSource.Bind(GameObject, element as ArtifactParam);
        GameParameter.UpdateAll(GameObject);
    }

    /// <param name="obstacle">Why it can't be chosen, as words or their key; none if it can.</param>
    public void Enable(string? obstacle)
    {
        Icon.EquipForceMask = obstacle != null;
        this.Get<VIDA_Button>()?.Interactable = obstacle == null;
        this.Get<WhyNot>()?.Reason = obstacle ?? "";
    }

    public void Select(bool select) => GameUtility.SetGameObjectActive(SelectObject, select);

    public void Recommend(bool is_recommend)
    {
        DataSource.Bind(GameObject, new RecommendedArtifactViewParam(is_recommend));
        GameUtility.SetGameObjectActive(RecommendObject, is_recommend);
    }
}

/// <summary>For parts of an icon that tell whether the artifact suits the unit.</summary>
public sealed record RecommendedArtifactViewParam(bool IsRecommend);

/// <summary>A row of the scrolling list, which may be in a cell.</summary>
public class ArtifactIconParam(object? element, Action<ArtifactIconParam> onClick) : ContentSource.Param
{
    public bool Select, IsRecommend;

    /// <summary>Why it can't be chosen, if so.</summary>
    public string? Obstacle;

    private ArtifactIconNode? mNode;

    public object? Element => element;

    public override void OnEnable(ContentNode node)
    {
        mNode = node as ArtifactIconNode;
        Refresh();
    }

    public override void OnDisable(ContentNode node) => mNode = null;

    public override void OnClick(ContentNode node) => onClick(this);

    public void Refresh()
    {
        if (mNode == null) return;
        mNode.Select(Select);
        mNode.Enable(Obstacle);
        mNode.Recommend(IsRecommend);
        mNode.Setup(element);
    }
}
