namespace VIDA;

/// <summary>Which item is made from which, as the planner found out while it opened one recipe after the other.</summary>
public partial class RecipeTree(ItemParam? param)
{
    private readonly List<RecipeTree> children = [];
    private RecipeTree? parent;
    private bool is_common;

    public List<RecipeTree> Children => children;
    public RecipeTree? Parent => parent;

    /// <summary>Whether this item or one below it needs a material that stands for several.</summary>
    public bool IsCommon => is_common;

    public string? iname => param?.iname;

    public void SetChild(RecipeTree child)
    {
        child.parent = this;
        children.Add(child);
    }

    public void SetIsCommon()
    {
        for (var node = this; node != null; node = node.parent) node.is_common = true;
    }

    public void RemoveLastAt()
    {
        if (children.Count > 0) children.RemoveAt(children.Count - 1);
    }
}
