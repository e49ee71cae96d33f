namespace VIDA;

/// <summary>Whoever raises the points of a party, and by how much: units on one page, cards on the other.</summary>
public class PointQuestBonusListWindow : Component
{
    public PointQuestBonusContent mBonusUnitTemplate;
    public Toggle mBonusPageUnitTab, mBonusPageConceptCardTab;

    protected override void Start()
    {
        mBonusPageUnitTab.Changed.Add(_ => RefreshPage());
        RefreshPage();
    }

    private void RefreshPage()
    {
        var shown = mBonusPageUnitTab.IsOn ? PointQuestBonusPartyType.Unit : PointQuestBonusPartyType.ConceptCard;
        var bonuses = PointQuestEventParam.GetPointQuestEventParam(PointQuestChapterManager.CurrentChapterParam?.iname)?.Bonuses ?? [];
        mBonusUnitTemplate.Repeat(bonuses.Where(bonus => bonus.Type == shown).GroupBy(static bonus => bonus.Rate).OrderByDescending(static rate => rate.Key),
            static (row, rate) => row.Setup(rate.Key, rate));
    }
}

/// <summary>All that raise the points by the same share.</summary>
public class PointQuestBonusContent : Component
{
    public Label mRateText;
    public GameObject IconTemplate;

    public void Setup(int rate, IEnumerable<PointQuestEventBonuses> bonuses)
    {
        mRateText.Text = $"+{rate}{Written.PercentSign}";
        IconTemplate.Repeat(bonuses.Select(static bonus =>
            MapEvents.Gift((int)(bonus.Type == PointQuestBonusPartyType.Unit ? RaidRewardType.Unit : RaidRewardType.ConceptCard), bonus.Iname, 1)).OfType<GiftRecieveItemData>());
    }
}
