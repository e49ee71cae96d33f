namespace VIDA;

/// <summary>Gives gold to a building. The slider counts in points, and ends at the nearest limit.</summary>
public class GuildFacilityEnhance_Gold : GuildInvestment
{
    public Label mSelectedGoldText, mIncrementPlusText, mIncrementMinusText;

    private long mSelectedGold;

    protected override long Increment => mTargetFacility.Param!.Increment;
    protected override long SimpleTotal => mSelectedGold;
    protected override bool CanAddMore => mSelectedGold / Increment < Most;
    protected override bool HasChoice => mSelectedGold > 0;
    protected override string WhyDayIsOver => "sys.GUILDFACILITY_ERROR_MSG_ENHANCE_INVEST_LIMIT_GOLD";

    private long Most => Math.Min(Player.Gold, Math.Min(NeedToCap, RestOfDay)) / Increment;

    public override void OnClick_Max() => OnSliderChange((int)Most);

    protected override void Clear() => OnSliderChange(0);

    protected override void Submit() => Send([], mSelectedGold);

    protected override void OnSliderChange(int position)
    {
        mSelectedGold = Limit(Limit(position * Increment, NeedToCap, "sys.GUILDFACILITY_ERROR_MSG_ENHANCE_LEVEL_MAX"), RestOfDay, WhyDayIsOver);
        mSelectedGoldText.Show(mSelectedGold);
        ShowChoice(mSelectedGold / Increment, Most);
    }

    protected override string NoticeFor(int level)
    {
        int before = mTargetFacility.GetEffect().shop_count, opened = mTargetFacility.Param!.GetEffect(level).shop_count - before;
        if (Kind != GuildFacilityParam.eFacilityType.GUILD_SHOP || opened <= 0) return "";
        return string.Concat(Enumerable.Range(before + 1, opened).Select(static shelf => LocalizedText.Get("sys.GUILDFACILITY_ENHANCE_ENHANCED_NOTICE1", shelf) + "\n")) +
            LocalizedText.Get("sys.GUILDFACILITY_ENHANCE_ENHANCED_NOTICE2");
    }

    protected override void Start()
    {
        base.Start();
        mIncrementPlusText.Text = LocalizedText.Get("sys.GUILDFACILITY_ENHANCE_INCREMENT_PLUS_FORMAT", Increment);
        mIncrementMinusText.Text = LocalizedText.Get("sys.GUILDFACILITY_ENHANCE_INCREMENT_MINUS_FORMAT", Increment);
    }
}
