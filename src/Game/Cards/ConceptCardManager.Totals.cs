/*
 * Adds up what a choice of cards yields and costs: experience, trust, awakening levels, zeny and
 * coins. Methods that take a MultiConceptCard go through single cards and, where a selected card
 * matters, use Copies to find those that share its master name. The bulk methods instead read the
 * manager's list of stacks and multiply one card's value by the number picked. The trust texts at
 * the end turn such sums into what a label shows.
 */
using System.Globalization;
using static VIDA.Showing;

namespace VIDA;

// What a choice of cards comes to. Copies of the selected card count for more: they bring their own trust, and awaken it.
public partial class ConceptCardManager
{
    /// <summary>
    /// The highest rarity that passes without a warning; a card of rarity 3 is the first to raise
    /// it.
    /// </summary>
    private const int LastCommonRarity = 2;

    private static List<SelecteConceptCardMaterial> Bulk => Instance.OrNull()?.BulkSelectedMaterialList ?? [];

    public static void CalcTotalExpTrust(
        ConceptCardData? selected, MultiConceptCard materials, out int mixTotalExp, out int mixTrustExp, out int mixTotalAwakeLv)
    {
        mixTotalExp = materials.GetList().Sum(static card => card.MixExp);
        // Every material gives its en_trust, and a copy adds the pile-up and its own trust on top.
        // A copy with en_trust 10 and trust 50 thus brings 60 plus CardTrustPileUp.
        mixTrustExp = materials.GetList().Sum(static card => card.Param.en_trust) + Copies(selected, materials).Sum(static copy => FixRules.CardTrustPileUp + copy.Trust);
        // The cap goes on the total before the present count is taken off, so that only real gains
        // remain. A card awakened 2 times with a cap of 5, fed copies awakened 0 and 3 times,
        // reaches 2 + 1 + 4 = 7, is held at 5 and gains 3.
        int awake = selected == null ? 0 : Math.Min(CalcTotalAwakeCount(selected, materials), selected.AwakeCountCap) - selected.AwakeCount;
        mixTotalAwakeLv = awake * FixRules.CardAwakeUnlockLevelCap;
    }

    /// <summary>
    /// Without a manager an empty choice stands in, so that the three totals come out as zero.
    /// </summary>
    public static void CalcTotalExpTrust(out int mixTotalExp, out int mixTrustExp, out int mixTotalAwakeLv) =>
        CalcTotalExpTrust(Instance.OrNull()?.SelectedConceptCardData, Instance.OrNull()?.SelectedMaterials ?? new(), out mixTotalExp, out mixTrustExp, out mixTotalAwakeLv);

    /// <summary>
    /// Copies of the selected card get no extra here: a stack brings only en_trust for each card,
    /// without pile-up or stored trust.
    /// </summary>
    public static void CalcTotalExpTrustMaterialData(out int mixTotalExp, out int mixTrustExp) => (mixTotalExp, mixTrustExp) =
        (Bulk.Sum(static some => some.mSelectedData.MixExp * some.mSelectNum), Bulk.Sum(static some => some.mSelectedData.Param.en_trust * some.mSelectNum));

    public static int GalcTotalMixZenyMaterialData() => Bulk.Sum(static some => some.mSelectedData.Param.en_cost * some.mSelectNum);

    public static int GalcTotalMixZeny(MultiConceptCard materials) => materials.GetList().Sum(static card => card.Param.en_cost);

    public static int GalcTotalSellZeny(MultiConceptCard materials) => materials.GetList().Sum(static card => card.SellGold);

    public static int CalcTotalSellCoin(MultiConceptCard materials) => materials.GetList().Sum(static card => card.SellCoinItemNum);

    public static int CalcTotalTrust(ConceptCardData selected, MultiConceptCard materials)
    {
        CalcTotalExpTrust(selected, materials, out _, out int trust, out _);
        return selected.Trust + trust;
    }

    /// <summary>
    /// The limit is that of the selected card, while the trust held against it is each material's
    /// own.
    /// </summary>
    public static bool ContainsTrustMax(ConceptCardData selected, MultiConceptCard materials) =>
        materials.GetList().Exists(card => card.Trust >= MasterNow.GetConceptCardTrustMax(selected));

    /// <summary>Whether one of them is on its way to a present.</summary>
    public static bool CalcTotalUnacquiredTrustBonus(MultiConceptCard materials) =>
        materials.GetList().Exists(static card => card.Trust >= 1 && card.GetReward() != null && card.TrustBonus < card.AwakeCount + 1);

    public static int CalcTotalTrustBonusMixCount(ConceptCardData selected, MultiConceptCard materials) =>
        selected.TrustBonus + Copies(selected, materials).Sum(static copy => copy.TrustBonus);

    /// <summary>
    /// A copy counts once for itself and once for each awakening it has had. The sum may exceed
    /// AwakeCountCap, so a caller that needs a reachable count has to limit it, as
    /// CalcTotalExpTrust does.
    /// </summary>
    public static int CalcTotalAwakeCount(ConceptCardData selected, MultiConceptCard materials) =>
        selected.AwakeCount + Copies(selected, materials).Sum(static copy => 1 + copy.AwakeCount);

    /// <summary>Whether one of them is fully awakened. One that never awakens isn't.</summary>
    public static bool ContainsAwakeCountMax(MultiConceptCard materials) =>
        materials.GetList().Exists(static card => card.IsEnableAwake && card.AwakeCount >= card.AwakeCountCap);

    public static string GetWarningTextByMaterials(MultiConceptCard materials) =>
        materials.GetList().Exists(static card => card.Rarity > LastCommonRarity) ? Words("sys.CONCEPT_CARD_WARNING_HIGH_RARITY") : "";

    /// <summary>Trust is counted in hundredths and shown in whole tenths.</summary>
    public static string ParseTrustFormat(ConceptCardData? card, int trust)
    {
        // The limit allows one CardTrustMax for the card itself and one for each possible
        // awakening. Integer division cuts off the last digit instead of rounding: 1239 becomes
        // 123 tenths and is shown as 12.3.
        int tenths = card == null ? 0 : Math.Min(trust, FixRules.CardTrustMax * (card.AwakeCountCap + 1)) / 10;
        return (tenths / 10m).ToString("F1", GameUtility.CultureSetting);
    }

    public static void SubstituteTrustFormat(ConceptCardData? card, Label? txt, int trust, bool notChangeColor = false)
    {
        if (card == null) return;
        // Trust at the limit gets the limit tint only if the card has a reward to give.
        bool isFull = trust >= MasterNow.GetConceptCardTrustMax(card) && card.GetReward() != null;
        GameUtility.SetText(txt, ParseTrustFormat(card, trust), !notChangeColor, isFull ? Tints.Limit : Color.White);
    }

    /// <summary>
    /// Compares master names, not unique ids. With no selected card the name is null, so named
    /// cards don't match and the bonuses for copies fall away.
    /// </summary>
    private static IEnumerable<ConceptCardData> Copies(ConceptCardData? selected, MultiConceptCard materials) =>
        materials.GetList().Where(card => card.Param.iname == selected?.Param.iname);
}
