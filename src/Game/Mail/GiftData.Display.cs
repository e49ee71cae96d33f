/*
 * Gives screens safe values to show for a gift: card details without null checks, a name with an
 * amount, and a sample artifact. Names come from the master data through iname, and the gift
 * itself isn't changed.
 */
namespace VIDA;

// What screens ask about a gift.
public partial class GiftData
{
    /// <summary>
    /// Empty rather than null when the gift holds no card, which the mail code relies on when it
    /// compares with an empty string.
    /// </summary>
    public string ConceptCardIname => conceptCard?.iname ?? "";
    public int ConceptCardNum => conceptCard?.num ?? 0;
    public bool IsGetConceptCardUnit => ConceptCardGetUnitIname != "";
    public string ConceptCardGetUnitIname => conceptCard?.get_unit ?? "";
    public int LimitBreakCount => conceptCard?.plus ?? 0;
    public bool IsValidRarity => rarity != NoRarity;

    /// <summary>
    /// The first kind that matches decides the name. The amount is num except for gold and coins,
    /// which have their own fields: 500 gold gives the localized word and 500.
    /// </summary>
    public void GetRewardNameAndAmount(out string name, out int amount)
    {
        (name, amount) = ("", num);
        // Before the master data exists the name stays empty and the amount stays num.
        if (GameManager.GetInstanceIfInitialized()?.MasterParam is not { } master) return;
        if (CheckGiftTypeIncluded(GiftTypes.Item)) name = master.GetItemParam(iname)?.name ?? "";
        else if (CheckGiftTypeIncluded(GiftTypes.Gold)) (name, amount) = (LocalizedText.Get("sys.GOLD"), gold);
        else if (CheckGiftTypeIncluded(GiftTypes.Coin)) (name, amount) = (LocalizedText.Get("sys.COIN"), coin);
        else if (CheckGiftTypeIncluded(GiftTypes.Award)) name = master.GetAwardParam(iname)?.name ?? "";
        else if (CheckGiftTypeIncluded(GiftTypes.Unit)) name = master.FindUnitParam(iname)?.name ?? "";
        else if (CheckGiftTypeIncluded(GiftTypes.ConceptCard)) name = master.GetConceptCardParam(iname)?.name ?? "";
        else if (CheckGiftTypeIncluded(GiftTypes.Artifact)) name = master.GetArtifactParam(iname)?.name ?? "";
    }

    /// <summary>The artifact as it would be, to be shown.</summary>
    public ArtifactData? CreateArtifactData()
    {
        // Without a rarity of its own the gift passes null, which selects the artifact's initial
        // rarity.
        if (CheckGiftTypeIncluded(GiftTypes.Artifact)) return CreateArtifactData(iname, IsValidRarity ? rarity : null);
        DebugUtility.LogError("このギフトは武具ではありません");
        return null;
    }

    /// <summary>
    /// Gives null for an artifact that the master doesn't know. A given rarity wins over rareini,
    /// so rarity 4 is shown as 4 whatever the artifact starts with.
    /// </summary>
    internal static ArtifactData? CreateArtifactData(string iname, int? rarity)
    {
        if (GameManager.Instance.MasterParam.GetArtifactParam(iname) is not { } param) return null;
        var artifact = new ArtifactData();
        artifact.Deserialize(new Json_Artifact { iid = 1, iname = param.iname, rare = rarity ?? param.rareini });
        return artifact;
    }
}
