/*
 * Draws the pieces of the training screens: slots with their countdown, the status title, the
 * rewards, the energy table and the marks in the unit list. Slots, rewards and marks work through
 * GuildTrainingWindow.Instance and put up with its absence. A slot needs SetUp first, after which
 * UpdateTime alone refreshes its clock. The title and the marks only store a state when told, and
 * their Update turns it into what is seen, frame by frame.
 */
namespace VIDA;

/// <summary>A place at the training ground, with the time that its unit's round has left.</summary>
public class GuildTrainingUnitSlot : Component
{
    public Label mTrainingTime;
    public GameObject mSlotLock, mUnitNull, mUnit;
    public PreviewStage mStage;
    public Color UnitTimeFontRed, UnitTimeFontBlue, UnitTimeFontDefalt;

    private GuildTrainingData? mGuildTrainingData;
    /// <summary>
    /// The unit last put on the stage. It also tells UpdateTime whether there is a countdown to
    /// show.
    /// </summary>
    private UnitData? mShown;

    /// <summary>
    /// Gives 0 until SetUp has run.
    /// </summary>
    public int GetSlotNo() => mGuildTrainingData?.SlotNo ?? 0;

    public void OnClick() => GuildTrainingWindow.Instance?.SetCurrentSlotNum(GetSlotNo());

    public void SetUp(GuildTrainingData slot, UnitData? unit, int energy, bool isLocked)
    {
        mGuildTrainingData = slot;
        mSlotLock.SetActive(isLocked);
        // A locked slot hides the empty sign, but a unit that stands in it is still shown.
        mUnitNull.SetActive(!isLocked && unit is null);
        mUnit.SetActive(unit is not null);
        // The stage is touched only when the unit changes, so repeated calls don't restart it. The
        // assignment must come before UpdateTime, which reads mShown.
        if (unit != mShown) mStage.Show(mShown = unit);
        DataSource.Bind(GameObject, unit);
        GameParameter.UpdateAll(GameObject);
        (mTrainingTime.Text, mTrainingTime.Color) = (LocalizedText.Get("sys.GUILD_TRAINING_SLOT_TIME_DEFAULT"), UnitTimeFontDefalt);
        // For an empty slot this returns at once, and the default text and colour set above stay.
        UpdateTime(energy);
    }

    public void UpdateTime(int energy)
    {
        // Also guards the use of mGuildTrainingData below: a unit is only ever stored after its
        // slot.
        if (mShown is null) return;
        mTrainingTime.Show("sys.GUILD_TRAINING_SLOT_TIME_FORMAT", mGuildTrainingData!.EndTime - TimeManager.ServerTime);
        mTrainingTime.Color = energy < 1 ? UnitTimeFontRed : UnitTimeFontBlue;
    }
}

/// <summary>Says whether units train or wait for energy. One word fades out before the other fades in.</summary>
public class GuildTrainingTitleStatus : Component
{
    public CanvasGroup mTrainingNowEff, mTrainingEnergyLack;
    /// <summary>
    /// Seconds for a full fade. At 0.3, a frame of 0.03 seconds moves the alpha by 0.1.
    /// </summary>
    public float mTitleLerpTime = 0.3f;

    private eTrainingState mEState;

    public enum eTrainingState { NONE, TRAINING_NOW, ENERGY_LACK, ALL_OFF }

    /// <summary>
    /// Energy counts only while something trains; otherwise both words go out.
    /// </summary>
    public void SetNewState(bool hasEnergy, bool isTraining) => mEState = !isTraining ? eTrainingState.ALL_OFF : hasEnergy ? eTrainingState.TRAINING_NOW : eTrainingState.ENERGY_LACK;

    protected override void Awake() => mTrainingNowEff.Alpha = mTrainingEnergyLack.Alpha = 0;

    protected override void Update()
    {
        // A word may rise only once the other is at exactly 0, a value the clamp in Fade does
        // reach. After a change from TRAINING_NOW to ENERGY_LACK the first word sinks, and only
        // then does the second appear.
        Fade(mTrainingNowEff, mEState == eTrainingState.TRAINING_NOW && mTrainingEnergyLack.Alpha == 0);
        Fade(mTrainingEnergyLack, mEState == eTrainingState.ENERGY_LACK && mTrainingNowEff.Alpha == 0);

        void Fade(CanvasGroup word, bool shows) => word.Alpha = Math.Clamp(word.Alpha + (shows ? 1 : -1) * TimeManager.DeltaTime / mTitleLerpTime, 0, 1);
    }
}

/// <summary>What training has brought since the last visit.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, 1)]
[Pin(PIN_OUT_ERROR, "予期せぬエラー検知", PinTypes.Output, 901)]
public class GuildTrainingItemReceive : GuildScreen
{
    public const int PIN_IN_INIT = 1, PIN_OUT_ERROR = 901;

    public GameObject mContent;

    public override void Activated(int pinID)
    {
        // A missing window, null and an empty array all end at the error pin, with nothing drawn.
        if (GuildTrainingWindow.Instance?.GetGuildTrainingRewards() is not { Length: > 0 } rewards)
        {
            Fire(PIN_OUT_ERROR);
            return;
        }
        // The rewards are already in a local, so the list below doesn't ask the window again after
        // this reset.
        GuildTrainingWindow.Instance.InitGuildTrainingRewards();
        mContent.Repeat(rewards.Select(static reward => GiftRecieveItemData.Of(reward.Iname, reward.Num)));
    }
}

/// <summary>How much energy the ground holds, by the size of the guild.</summary>
[Pin(PIN_IN_INIT, "初期化", PinTypes.Input, 1)]
[Pin(PIN_OUT_ERROR, "予期せぬエラー検知", PinTypes.Output, 901)]
public class GuildTrainingEnergyInfo : GuildScreen
{
    public const int PIN_IN_INIT = 1, PIN_OUT_ERROR = 901;

    public const string SVB_NAME_MEM_COUNT_MIN = "min_member", SVB_NAME_MEM_COUNT_MAX = "max_member", SVB_NAME_ENERGY_NUM = "energy_num";

    public GameObject mContent;

    public override void Activated(int pinID)
    {
        if (Hub.MasterParam.GetGuildTrainingEnergyLimits() is not { } limits ||
            Hub.MasterParam.GetGuildFacilityFromFacilityType(GuildFacilityParam.eFacilityType.BASE_CAMP) is not { } yard)
        {
            Fire(PIN_OUT_ERROR);
            return;
        }
        // A row reaches up to one member below the next row's start, and the last up to the base
        // camp's member count. Starts of 1, 11 and 21 with a count of 30 give 1-10, 11-20 and
        // 21-30. This relies on the limits being in ascending order.
        var ends = limits.Skip(1).Select(static next => Math.Max(next.MemberNum - 1, 0)).Append(yard.GetEffect(int.MaxValue).member_count);
        mContent.Repeat(limits.Zip(ends), static (row, size) =>
        {
            var parts = row.Get<SerializeValueBehaviour>()!.list;
            parts.GetUILabel(SVB_NAME_MEM_COUNT_MIN)!.Show(size.First.MemberNum);
            parts.GetUILabel(SVB_NAME_MEM_COUNT_MAX)!.Show(size.Second);
            parts.GetUILabel(SVB_NAME_ENERGY_NUM)!.Show(size.First.EnergyTankLimit);
        });
    }
}

/// <summary>Marks an entry of the list of units with what is special about its training. Several marks take turns.</summary>
public class GuildTrainingUnitListCampaign : Component
{
    public GameObject mCampaignDrop, mCampaignTime, mObjLimited;

    private GameObject[] mTargets = [];

    public void Setup(bool drop, bool time, bool limited)
    {
        (GameObject Mark, bool Applies)[] marks = [(mCampaignDrop, drop), (mCampaignTime, time), (mObjLimited, limited)];
        // Update only touches the marks in mTargets, so one that no longer applies has to be
        // switched off here.
        foreach (var (mark, _) in marks) mark.SetActive(false);
        mTargets = [.. marks.Where(static mark => mark.Applies).Select(static mark => mark.Mark)];
    }

    protected override void Update() => UpdateViewCampaignIcon();

    private void UpdateViewCampaignIcon()
    {
        // Shows one mark per beat: with three marks, beat 4 shows index 1. With no marks the loop
        // body never runs, so the remainder by zero isn't reached. Without a window the first mark
        // stays.
        foreach (var (i, mark) in mTargets.Index()) mark.SetActive(i == (GuildTrainingWindow.Instance?.CampaignBeat ?? 0) % mTargets.Length);
    }
}
