namespace VIDA;

/// <summary>What an item in the bag does good to, and with that the room in which it is used.</summary>
public enum ItemUse
{
    None,
    Unit,
    Equipment,
    Artifact,
    Rune,
    Card,
    Food,
}

public static class ItemUses
{
    public static ItemUse Of(ItemParam item, MasterParam master) => item.type switch
    {
        EItemType.ExpUpUnit or EItemType.Equip => ItemUse.Unit,
        EItemType.ExpUpEquip => ItemUse.Equipment,
        EItemType.ExpUpArtifact or EItemType.ArtifactPiece => ItemUse.Artifact,
        EItemType.ApHeal => ItemUse.Food,
        EItemType.Material => OfMaterial(item.iname, master),
        _ => ItemUse.None,
    };

    /// <summary>Materials are of one type, whatever they are for: that is said where they are spent.</summary>
    private static ItemUse OfMaterial(string iname, MasterParam master)
    {
        if (master.FixParam.ArtifactCommonPiece == iname || master.FixParam.ArtifactRarePiece?.Contains(iname) == true) return ItemUse.Artifact;
        if (master.mRuneCost?.Exists(cost => cost.use_item == iname) == true) return ItemUse.Rune;
        return master.mConceptCardDict!.Values.Any(card => card.GetConcepLimitUpItemParam(iname) is not null) ? ItemUse.Card : ItemUse.Unit;
    }
}
