namespace VIDA;

/// <summary>A material that equipment can be polished with, and how many of it the player chose.</summary>
public class EnhanceEquipIconParam : ContentSource.Param
{
    public required EnhanceMaterial mEnhanceMaterial;

    private EnhanceEquipIconNode? mNode;

    /// <summary>The player asks for a number of it.</summary>
    public required Action<EnhanceMaterial, int> OnSelectMaterial { get; init; }

    public override void OnEnable(ContentNode node)
    {
        mNode = node as EnhanceEquipIconNode;
        mNode.OrNull()?.Setup(this);
    }

    public override void OnDisable(ContentNode node) => mNode = null;

    public void Refresh(int most, bool canRaise) => mNode.OrNull()?.Icon.Count.Show(mEnhanceMaterial.num, most, canRaise);
}

/// <summary>The row of an <see cref="EnhanceEquipIconParam"/>.</summary>
public class EnhanceEquipIconNode : ContentNode
{
    public UnitLevelUpListItem Icon;

    public void Setup(EnhanceEquipIconParam param)
    {
        var (item, row) = (param.mEnhanceMaterial.item, Icon.Item);
        row.Show(item.Param!, item.Num);
        GameUtility.SetText(row.Detail, LocalizedText.Get("sys.UE_POLISH_VALUE", item.Param!.enhace_point));
        Icon.Count.OnChange = count => param.OnSelectMaterial(param.mEnhanceMaterial, count);
    }
}
