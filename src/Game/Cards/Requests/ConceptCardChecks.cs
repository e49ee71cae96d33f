/*
 * Answers questions about the cards and materials chosen in the manager, and steers the flow by
 * firing output pins. For a plain yes or no, a subclass of FlowNode_ConceptCardCheck supplies
 * Holds, and the base turns it into PIN_YES or PIN_NO. FlowNode_ConceptCardMixCheck and
 * FlowNode_ConceptCardTrustError derive from FlowNode directly, since they have more outcomes.
 * They share the state of ConceptCardManager.Instance and its static totals, and no request is
 * sent from here.
 */
using static VIDA.Showing;
using static VIDA.ConceptCardManager;

namespace VIDA;

/// <summary>Asks one thing about the cards that are chosen in the manager.</summary>
public abstract class FlowNode_ConceptCardCheck : FlowNode
{
    public const int PIN_CHECK = 10, PIN_YES = 1000, PIN_NO = 1001;

    /// <summary>
    /// Relies on OnActivate having tested Instance. The checks that use Card also need a card to be
    /// selected before the pin is fired.
    /// </summary>
    protected static ConceptCardData Card => Instance!.SelectedConceptCardData!;
    protected static MultiConceptCard Chosen => Instance!.SelectedMaterials;

    /// <summary>
    /// Worked out afresh at each activation, so it follows the choice as it stands at that moment.
    /// </summary>
    protected abstract bool Holds { get; }

    public override void OnActivate(int pinID)
    {
        // Without a manager neither output fires.
        if (pinID == PIN_CHECK && Instance != null) ActivateOutputLinks(Holds ? PIN_YES : PIN_NO);
    }
}

[NodeType("UI/ConceptCard/AwakeCountCheck", DefaultNodeColor), Pin(PIN_CHECK, "入力", PinTypes.Input)]
[Pin(PIN_YES, "限界突破の最大値を超える", PinTypes.Output), Pin(PIN_NO, "限界突破の最大値以下", PinTypes.Output)]
public class FlowNode_ConceptCardAwakeCountCheck : FlowNode_ConceptCardCheck
{
    /// <summary>
    /// Landing exactly on the cap is allowed: with a cap of 4, a total of 4 answers no and 5
    /// answers yes.
    /// </summary>
    protected override bool Holds => CalcTotalAwakeCount(Card, Chosen) > Card.AwakeCountCap;
}

[NodeType("UI/ConceptCard/AwakeCountMaterialCheck", DefaultNodeColor), Pin(PIN_CHECK, "入力", PinTypes.Input)]
[Pin(PIN_YES, "限界突破が最大の素材が含まれている", PinTypes.Output), Pin(PIN_NO, "限界突破が最大の素材が含まれていない", PinTypes.Output)]
public class FlowNode_ConceptCardAwakeCountMaterialCheck : FlowNode_ConceptCardCheck
{
    protected override bool Holds => ContainsAwakeCountMax(Chosen);
}

[NodeType("UI/ConceptCard/NoSaleCheck", DefaultNodeColor), Pin(PIN_CHECK, "入力", PinTypes.Input)]
[Pin(PIN_YES, "非売品が存在する", PinTypes.Output), Pin(PIN_NO, "非売品は無い", PinTypes.Output)]
public class FlowNode_ConceptCardNoSaleCheck : FlowNode_ConceptCardCheck
{
    /// <summary>
    /// One such card is enough. GetList skips ids that the player no longer has, and an empty
    /// choice answers no.
    /// </summary>
    protected override bool Holds => Chosen.GetList().Exists(static card => card.Param.not_sale);
}

[NodeType("UI/ConceptCard/RarityCheck", DefaultNodeColor), Pin(PIN_CHECK, "入力", PinTypes.Input)]
[Pin(PIN_YES, "指定レア値以上", PinTypes.Output), Pin(PIN_NO, "指定レア値より少ない", PinTypes.Output)]
public class FlowNode_ConceptCardRarityCheck : FlowNode_ConceptCardCheck
{
    /// <summary>In stars.</summary>
    public int Rarity;

    /// <summary>
    /// The card's rarity counts from zero and the field counts stars, hence the + 1. With the field
    /// at 4, a card at 3 answers yes (3 + 1 &gt;= 4) and a card at 2 answers no.
    /// </summary>
    protected override bool Holds => Chosen.GetList().Exists(card => card.Rarity + 1 >= Rarity);

    public override void OnActivate(int pinID)
    {
        // Stored before the base fires an output, so that whatever the output starts can already
        // read the threshold.
        Instance.OrNull()?.CostConceptCardRare = Rarity;
        base.OnActivate(pinID);
    }
}

[NodeType("UI/ConceptCard/TrustCheck", DefaultNodeColor), Pin(PIN_CHECK, "入力", PinTypes.Input)]
[Pin(PIN_YES, "トラスト値の最大値以上", PinTypes.Output), Pin(PIN_NO, "トラスト値の最大値より少ない", PinTypes.Output)]
public class FlowNode_ConceptCardTrustCheck : FlowNode_ConceptCardCheck
{
    protected override bool Holds => CalcTotalTrust(Card, Chosen) > MasterNow.GetConceptCardTrustMax(Card);
}

[NodeType("UI/ConceptCard/TrustMaterialCheck", DefaultNodeColor), Pin(PIN_CHECK, "入力", PinTypes.Input)]
[Pin(PIN_YES, "トラスト値が最大の素材が含まれている", PinTypes.Output), Pin(PIN_NO, "トラスト値が最大の素材が含まれていない", PinTypes.Output)]
public class FlowNode_ConceptCardTrustMaterialCheck : FlowNode_ConceptCardCheck
{
    protected override bool Holds => ContainsTrustMax(Card, Chosen);
}

[NodeType("UI/ConceptCard/MixCheck", DefaultNodeColor)]
[Pin(PIN_CARDS, "合成可能かチェック", PinTypes.Input)]
[Pin(PIN_BULK, "一括強化による合成可能かチェック", PinTypes.Input)]
[Pin(PIN_TRUST, "境界値が越えているかのチェック", PinTypes.Input)]
[Pin(PIN_FINE, "合成可能", PinTypes.Output)]
[Pin(PIN_TOO_DEAR, "ゼニー不足", PinTypes.Output)]
[Pin(PIN_TRUST_OVER, "境界値の限界突破", PinTypes.Output)]
public class FlowNode_ConceptCardMixCheck : FlowNode
{
    public const int PIN_CARDS = 10, PIN_BULK = 11, PIN_TRUST = 20, PIN_FINE = 1000, PIN_TOO_DEAR = 1001, PIN_TRUST_OVER = 2000;

    public override void OnActivate(int pinID)
    {
        if (Instance.OrNull() is not { } manager) return;
        if (pinID is PIN_CARDS or PIN_BULK)
        {
            // The two inputs differ only in what is priced: the chosen cards, or the materials of
            // the bulk choice.
            int cost = pinID == PIN_CARDS ? GalcTotalMixZeny(manager.SelectedMaterials) : GalcTotalMixZenyMaterialData();
            // Having exactly the cost is enough: 500 gold pays for 500, while a cost of 501 fires
            // PIN_TOO_DEAR.
            ActivateOutputLinks(cost > PlayerNow.Gold ? PIN_TOO_DEAR : PIN_FINE);
        }
        else if (pinID == PIN_TRUST)
        {
            CalcTotalExpTrustMaterialData(out _, out int trust);
            // Needs a selected card. A gain equal to what GetTrustToLevelMax returns still passes.
            ActivateOutputLinks(trust > manager.SelectedConceptCardData!.GetTrustToLevelMax() ? PIN_TRUST_OVER : PIN_FINE);
        }
    }
}

/// <summary>Finds what a merge would waste. It fires an output for each warning, and then one that says whether there was any.</summary>
[NodeType("UI/ConceptCard/TrustError", DefaultNodeColor)]
[Pin(PIN_WARNINGS, "警告チェック開始", PinTypes.Input)]
[Pin(PIN_BONUSES, "ビジョンクリア回数チェック開始", PinTypes.Input)]
[Pin(PIN_EVERYTHING, "全部条件を満たしている", PinTypes.Output)]
[Pin(PIN_GROWN, "境界値または限界突破が最大の素材が含まれている", PinTypes.Output)]
[Pin(PIN_OVER, "ベースの境界値または限界突破が最大を超えている", PinTypes.Output)]
[Pin(PIN_GROWN_AND_OVER, "素材に最大数値のものが含まれており、ベースの最大数値を超えている", PinTypes.Output)]
[Pin(PIN_UNCLAIMED, "境界値数値が0より大きく未完のものがある", PinTypes.Output)]
[Pin(PIN_WARNED, "ダイアログ登録処理", PinTypes.Output)]
[Pin(PIN_HARMLESS, "条件なし", PinTypes.Output)]
[Pin(PIN_AGREED, "回数確認OK", PinTypes.Output)]
[Pin(PIN_DECLINED, "回数確認NO", PinTypes.Output)]
public class FlowNode_ConceptCardTrustError : FlowNode
{
    public const int PIN_WARNINGS = 10, PIN_BONUSES = 11, PIN_EVERYTHING = 1000, PIN_GROWN = 1001, PIN_OVER = 1002, PIN_GROWN_AND_OVER = 1003;
    public const int PIN_UNCLAIMED = 1004, PIN_WARNED = 1005, PIN_HARMLESS = 1006, PIN_AGREED = 1010, PIN_DECLINED = 1011;

    public override void OnActivate(int pinID)
    {
        // The pattern also demands a selected card, so without one no output fires.
        if (Instance is not { SelectedConceptCardData: { } card, SelectedMaterials: var chosen }) return;
        if (pinID == PIN_WARNINGS) Warn(card, chosen);
        else if (pinID == PIN_BONUSES) CountBonuses(card, chosen);
    }

    /// <summary>
    /// One call may fire several outputs, but it ends with exactly one of PIN_WARNED and
    /// PIN_HARMLESS, so these two mark the end. A fully awakened material with nothing unclaimed
    /// and nothing over the limit fires PIN_GROWN and then PIN_WARNED.
    /// </summary>
    private void Warn(ConceptCardData card, MultiConceptCard chosen)
    {
        int awake = CalcTotalAwakeCount(card, chosen);
        bool unclaimed = CalcTotalUnacquiredTrustBonus(chosen), trusted = ContainsTrustMax(card, chosen), awakened = ContainsAwakeCountMax(chosen);
        // The trust limit rises with the awakenings that the merge would reach, without capping
        // them. If CardTrustMax were 100 and awake 2, the limit would be 100 * 3 = 300, and 301
        // would be over.
        bool awakeOver = awake > card.AwakeCountCap, trustOver = CalcTotalTrust(card, chosen) > FixRules.CardTrustMax * (awake + 1);
        bool grown = trusted || awakened, over = awakeOver || trustOver;
        // Does not replace the outputs below: when all five conditions hold, those for unclaimed,
        // grown and over, grown, and warned fire as well.
        if (unclaimed && trusted && awakened && awakeOver && trustOver) ActivateOutputLinks(PIN_EVERYTHING);
        if (unclaimed) ActivateOutputLinks(PIN_UNCLAIMED);
        if (grown && over) ActivateOutputLinks(PIN_GROWN_AND_OVER);
        // Grown takes precedence, so PIN_OVER fires only if no material is at a maximum.
        if (grown || over) ActivateOutputLinks(grown ? PIN_GROWN : PIN_OVER);
        ActivateOutputLinks(unclaimed || grown || over ? PIN_WARNED : PIN_HARMLESS);
    }

    private void CountBonuses(ConceptCardData card, MultiConceptCard chosen)
    {
        int given = CalcTotalTrustBonusMixCount(card, chosen), step = FixRules.CardTrustMax;
        // There is nothing to ask if the merge does not raise the count of given bonuses, or if
        // the card is already past its cap.
        if (given <= card.TrustBonus || card.TrustBonus > card.AwakeCountCap)
        {
            ActivateOutputLinks(PIN_AGREED);
            return;
        }
        // Each full step of trust counts as one bonus and the division drops the rest. The test
        // for zero avoids a division by zero.
        int remaining = (step == 0 ? 0 : CalcTotalTrust(card, chosen) / step) - given;
        // The card can have one bonus more than its capped awakenings; what is neither given nor
        // remaining is lost. With a step of 100, trust 350, 3 awakenings, a cap of 4 and 3 given,
        // remaining is 3 - 3 = 0 and lost is 3 + 1 - 3 - 0 = 1.
        int lost = Math.Max(Math.Min(CalcTotalAwakeCount(card, chosen), card.AwakeCountCap) + 1 - given - remaining, 0);
        // A negative remainder drops the first sentence, whereas zero still shows it.
        string text = (remaining < 0 ? "" : Words("sys.CONCEPT_CARD_CONFIRMBONUS_CAUTION", remaining)) + Words("sys.CONCEPT_CARD_CONFIRMBONUSCOUNT_CAUTION", lost);
        UIUtility.ConfirmBox(text, _ => ActivateOutputLinks(PIN_AGREED), _ => ActivateOutputLinks(PIN_DECLINED));
    }
}
