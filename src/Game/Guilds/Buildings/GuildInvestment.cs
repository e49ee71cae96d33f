using System.Collections;
using static VIDA.GuildFacilitySVB_Key;

namespace VIDA;

/// <summary>
/// What the screens for giving gold and items share: the outlook on what a gift would do, and the count-up once it is made. Amounts are
/// in what the building takes, gold or points.
/// </summary>
[Pin(PIN_CLEAR, "素材選択クリア", PinTypes.Input, 30)]
[Pin(PIN_SUBMIT, "施設強化開始", PinTypes.Input, 40)]
[Pin(PIN_RESET, "データ、表示を更新", PinTypes.Input, 70)]
[Pin(PIN_COUNT_UP, "施設強化演出", PinTypes.Input, 80)]
[Pin(PIN_REQUEST, "施設強化リクエスト", PinTypes.Output, 1010)]
[Pin(PIN_COUNTED, "施設強化演出完了", PinTypes.Output, 1020)]
public abstract class GuildInvestment : GuildScreen
{
    public const int PIN_CLEAR = 30, PIN_SUBMIT = 40, PIN_RESET = 70, PIN_COUNT_UP = 80, PIN_REQUEST = 1010, PIN_COUNTED = 1020;

    public float ENHANCE_EFFECT_TIME = 1;
    public Slider mFacilityEnhanceSlider, mFacilityExpGauge, mFacilityInvestLimitGauge;
    public Label mFacilityNextExpText, mFacilityEnhanceAfterLevelText, mCurrentInvestPoint;
    public Button mEnhanceSubmitButton, mEnhanceClearButton, mPlusButton, mMinusButton, mMaxButton;
    public GameObject mFacilityEffectTemplate, mEnhanceLevelupEffect, mNormalLevelObject, mMaxLevelObject;

    private GameObject? mErrorWindow;
    private bool mIsSettingSlider, mIsCounting;

    /// <summary>Stays the record from before a gift until the screen is reset, so that the count-up starts from there.</summary>
    protected GuildFacilityData mTargetFacility { get; private set; }

    /// <summary>How much of what the building takes makes a point.</summary>
    protected virtual long Increment => 1;
    protected abstract long SimpleTotal { get; }
    protected abstract bool CanAddMore { get; }
    protected abstract bool HasChoice { get; }

    protected long NeedToCap => Math.Max(0, GuildFacilityData.GetNeedExp(1, Cap, Kind) - mTargetFacility.Exp) * Increment;
    protected long RestOfDay => Math.Max(0, mTargetFacility.Param!.DayLimitInvest - mTargetFacility.InvestPoint);
    protected long UsableTotal => Math.Min(SimpleTotal, RestOfDay);

    /// <summary>Why nothing more can be given, whatever it is. Null while something can.</summary>
    protected string? WhyFull => NeedToCap == 0 ? "sys.GUILDFACILITY_ERROR_MSG_ENHANCE_LEVEL_MAX" : RestOfDay == 0 ? WhyDayIsOver : null;
    protected virtual string WhyDayIsOver => "sys.GUILDFACILITY_ERROR_MSG_ENHANCE_INVEST_LIMIT";
    protected bool IsAtLimit => SimpleTotal >= Math.Min(NeedToCap, RestOfDay);
    protected GuildFacilityParam.eFacilityType Kind => mTargetFacility.Param!.Type;

    private int Cap => GuildFacilityData.GetLevelMax(Kind);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_CLEAR: Clear(); break;
            case PIN_SUBMIT when SimpleTotal > 0 && !mIsCounting: Submit(); break; // the end of a second click may come just when the first has been answered
            case PIN_RESET: Reset(); break;
            case PIN_COUNT_UP: StartTask(CountUp()); break;
        }
    }

    public void Step(int by) => mFacilityEnhanceSlider.Value += by;

    public abstract void OnClick_Max();

    protected abstract void Clear();

    protected abstract void Submit();

    protected abstract void OnSliderChange(int position);

    /// <summary>What the player is told when the count-up has reached a level; empty for nothing.</summary>
    protected virtual string NoticeFor(int level) => "";

    protected virtual void Reset()
    {
        string iname = Values.GetObject<GuildFacilityData>(GuildSVB_Key.FACILITY)!.Iname;
        mTargetFacility = Player.Guild!.Facilities!.First(facility => facility.Iname == iname);
        GuildFacilityEnhance.BindFacility(GameObject, mTargetFacility);
        mMaxLevelObject.SetActive(mTargetFacility.Level >= Cap);
        mNormalLevelObject.SetActive(mTargetFacility.Level < Cap);
        mEnhanceSubmitButton.Get<WhyNot>()?.Reason = WhyFull ?? "sys.GUILD_NOTHING_CHOSEN";
        Clear();
    }

    protected void Send(List<EnhanceMaterial> materials, long gold)
    {
        Values.SetObject(GuildSVB_Key.ENHANCE_MATERIAL, new GuildEnhanceMaterial { facility_iname = mTargetFacility.Iname, materials = materials, gold = gold });
        Fire(PIN_REQUEST);
    }

    /// <summary>Shows the choice: on the slider, without that counting as the player's move, and in the outlook.</summary>
    protected void ShowChoice(long position, long most)
    {
        mIsSettingSlider = true;
        (mFacilityEnhanceSlider.Min, mFacilityEnhanceSlider.Max, mFacilityEnhanceSlider.Value) = (0, most, position);
        mIsSettingSlider = false;
        Refresh_FacilityExp(UsableTotal);
        UpdateWidgets();
    }

    /// <summary>Holds a choice at a limit, and says so when that takes something off it.</summary>
    protected long Limit(long chosen, long most, string why)
    {
        if (chosen > most && !mErrorWindow) mErrorWindow = UIUtility.SystemMessage(LocalizedText.Get(why), null);
        return Math.Min(chosen, most);
    }

    protected override void Start()
    {
        mFacilityEnhanceSlider.Changed.Add(position =>
        {
            if (!mIsSettingSlider) OnSliderChange((int)position);
        });
        Reset();
    }

    protected override void Update()
    {
        bool isFree = !mIsCounting && !mErrorWindow;
        mEnhanceSubmitButton.Interactable = mEnhanceClearButton.Interactable = isFree && SimpleTotal > 0;
        mPlusButton.Interactable = mMaxButton.Interactable = isFree && CanAddMore;
        mMinusButton.Interactable = isFree && HasChoice;
        mFacilityEnhanceSlider.Interactable = isFree && (HasChoice || CanAddMore);
    }

    private int Refresh_FacilityExp(long amount)
    {
        GuildFacilityData.SimlateEnhance(mTargetFacility, amount / Increment, out int level, out long missing);
        long whole = GuildFacilityData.GetNeedExp(level, level + 1, Kind), limit = mTargetFacility.Param!.DayLimitInvest;
        mFacilityEnhanceAfterLevelText.Show(level);
        mFacilityNextExpText.Show(missing * Increment);
        mFacilityExpGauge.Value = level < Cap ? (float)(whole - missing) / whole : 1;
        long today = Math.Min(limit, mTargetFacility.InvestPoint + Math.Min(amount, NeedToCap));
        mCurrentInvestPoint.Show(today);
        mFacilityInvestLimitGauge.Value = (float)today / limit;
        Refresh_FacilityEffect(level);
        return level;
    }

    private void Refresh_FacilityEffect(int level) => mFacilityEffectTemplate.Repeat(EffectsAt(level), static (row, effect) =>
    {
        var parts = row.Get<SerializeValueBehaviour>()!.list;
        (parts.GetUILabel(EFFECT_NAME)!.Text, parts.GetUILabel(EFFECT_VALUE)!.Text, parts.GetUILabel(EFFECT_PLUS)!.Text) = (effect.Name, effect.Value, $"{effect.Plus}");
        parts.SetActive(EFFECT_PLUS, effect.Plus != 0);
        parts.SetActive(EFFECT_PLUS_ICON, effect.Plus != 0);
    });

    private IEnumerable<(string Name, string Value, int Plus)> EffectsAt(int level)
    {
        var (now, after) = (mTargetFacility.GetEffect(), mTargetFacility.Param!.GetEffect(level));
        int shelves = Math.Max(1, now.shop_count);
        if (now.member_count > 0) yield return (LocalizedText.Get("sys.GUILD_FACILITY_EFFECT_MEMBER_COUNT"), $"{now.member_count}", after.member_count - now.member_count);
        if (now.sub_master > 0) yield return (LocalizedText.Get("sys.GUILD_FACILITY_EFFECT_SUBMASTER_COUNT"), $"{now.sub_master}", after.sub_master - now.sub_master);
        if (after.shop_count > 0) yield return (LocalizedText.Get("sys.GUILD_FACILITY_EFFECT_RELEASE_SHOP", shelves), "", after.shop_count - shelves);
        if (Array.Find(mTargetFacility.Param.Effects, effect => effect.lv > mTargetFacility.Level && effect.shop_count > 0) is { } next)
            yield return (LocalizedText.Get("sys.GUILD_FACILITY_EFFECT_RELEASE_SHOP_NEXT", next.lv), "", 0);
    }

    private IEnumerator CountUp()
    {
        mIsCounting = true;
        long total = UsableTotal;
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, "PLAY_SE_ENHANCE");
        for (float passed = 0; passed < ENHANCE_EFFECT_TIME; passed += TimeManager.DeltaTime)
        {
            Refresh_FacilityExp((long)(total * (passed / ENHANCE_EFFECT_TIME)));
            yield return null;
        }
        int level = Refresh_FacilityExp(total);
        mEnhanceLevelupEffect.SetActive(level > mTargetFacility.Level);
        do yield return null;
        while (mEnhanceLevelupEffect.Active && GameUtility.IsAnimatorRunning(mEnhanceLevelupEffect));
        mEnhanceLevelupEffect.SetActive(false);
        mIsCounting = false;
        GuildLobby.Instance?.Refresh();
        if (NoticeFor(level) is { Length: > 0 } notice) UIUtility.SystemMessage(notice, _ => Fire(PIN_COUNTED));
        else Fire(PIN_COUNTED);
    }
}
