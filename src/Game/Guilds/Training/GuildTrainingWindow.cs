namespace VIDA;

/// <summary>The training ground: it counts the energy down by itself, and says when the server has to be asked.</summary>
[Pin(PIN_INIT, "初期化", PinTypes.Input, 1)]
[Pin(PIN_REFRESH, "表示更新", PinTypes.Input, 2)]
[Pin(PIN_UNIT_CHOSEN, "ユニット選択", PinTypes.Input, 10)]
[Pin(PIN_UNIT_REMOVED, "ユニット解除", PinTypes.Input, 11)]
[Pin(PIN_POPUP_OPENED, "ポップアップを開く", PinTypes.Input, 20)]
[Pin(PIN_POPUP_CLOSED, "ポップアップを閉じる", PinTypes.Input, 21)]
[Pin(PIN_READY, "初期化完了", PinTypes.Output, 100)]
[Pin(PIN_UNIT_LIST, "ユニットリストを開く", PinTypes.Output, 101)]
[Pin(PIN_SET, "ユニットセット", PinTypes.Output, 102)]
[Pin(PIN_FINISHED, "トレーニング終了", PinTypes.Output, 103)]
[Pin(PIN_REWARDS, "受け取り報酬表示", PinTypes.Output, 104)]
[Pin(PIN_REFILL, "エネルギー補充", PinTypes.Output, 105)]
[Pin(PIN_OUT_OF_PERIOD, "期間外ユニットが発生", PinTypes.Output, 106)]
[Pin(PIN_ERROR, "予期せぬエラー検知", PinTypes.Output, 901)]
public partial class GuildTrainingWindow : GuildScreen<GuildTrainingWindow>
{
    public const int PIN_INIT = 1, PIN_REFRESH = 2, PIN_UNIT_CHOSEN = 10, PIN_UNIT_REMOVED = 11, PIN_POPUP_OPENED = 20, PIN_POPUP_CLOSED = 21;
    public const int PIN_READY = 100, PIN_UNIT_LIST = 101, PIN_SET = 102, PIN_FINISHED = 103, PIN_REWARDS = 104, PIN_REFILL = 105, PIN_OUT_OF_PERIOD = 106, PIN_ERROR = 901;
    private const int WholeGround = -1; // the one reminder is about no single slot

    public float UNIT_LIST_CAMPAIGN_INTERBAL = 1.5f;
    public float mCalcCostTime = 3600;
    public Label mEnergyRestTimeTxt, mNowEnergyTxt, mMaxEnergyTxt;
    public Slider mEnergyBar;
    public GameObject mEnergyChargeBtnBadge;
    public GuildTrainingTitleStatus mTrainingTitleEff;
    public Toggle mPushEnergyLimitToggle;
    public Color RestTimeFontRed, RestTimeFontYellow, BarNowEnergyEnable, BarNowEnergyDisable;

    private GuildTrainingData[] mGuildTrainingDatas = [];
    private GuildTrainingReward[] mGuildTrainingRewards = [];
    private string[] mRemoveUnitInames = [];
    private GuildTrainingEnergy? mGuildTrainingEnergy;
    private GuildFacilityData mYard;
    private int mOpenSlots;
    private bool mInitialized, mInitCheckPop, mIsPopupOpen, mIsUpdateBefore, mIsChoosing;
    private float mUpdateTime, mMarkTime;
    private DateTime mSeen;

    public static bool WasNeverOpened => PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_GUILD_TRAINING_INIT_BADGE) < 1;

    /// <summary>Rises at a steady beat, at which all marks in the list of units change together.</summary>
    public int CampaignBeat => (int)(mMarkTime / UNIT_LIST_CAMPAIGN_INTERBAL);

    private static DateTime Now => TimeManager.ServerTime;
    private TimeSpan EnergyLasts => CalcCostValue() is > 0 and var cost && mGuildTrainingEnergy is { } energy ? energy.BaseTime.AddSeconds(energy.EnergyNum / cost) - Now : TimeSpan.Zero;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INIT: Initialize(); break;
            case PIN_REFRESH: UpdateView(); break;
            case PIN_UNIT_CHOSEN: SelectUnit(); break;
            case PIN_UNIT_REMOVED: RemoveUnit(); break;
            case PIN_POPUP_OPENED: mIsPopupOpen = true; break;
            case PIN_POPUP_CLOSED when mIsChoosing: // the list of units also says that it is closed when it has only just been loaded
                mIsChoosing = false;
                UpdateView();
                break;
        }
    }

    public int GetNowEnergy() => mGuildTrainingEnergy?.At(Now, CalcCostValue()) ?? 0;

    public int GetMaxEnergy() => mGuildTrainingEnergy?.EnergyLimit ?? 0;

    public GuildTrainingReward[] GetGuildTrainingRewards() => mGuildTrainingRewards;

    public void InitGuildTrainingRewards() => mGuildTrainingRewards = [];

    public void SetServerData(Json_GuildTrainingData[]? slots, Json_GuildTrainingEnergy? energy, Json_GuildTrainingReward[]? rewards, string[]? removed)
    {
        mGuildTrainingDatas = MasterRows.Accepted<GuildTrainingData, Json_GuildTrainingData>(slots ?? [], static (slot, row) => slot.Deserialize(row));
        if (energy is not null) (mGuildTrainingEnergy = new()).Deserialize(energy);
        if (rewards is not null) mGuildTrainingRewards = MasterRows.Accepted<GuildTrainingReward, Json_GuildTrainingReward>(rewards, static (reward, row) => reward.Deserialize(row));
        if (removed is { Length: > 0 }) mRemoveUnitInames = removed;
        mSeen = Now;
    }

    protected override void Update()
    {
        mMarkTime += TimeManager.DeltaTime;
        if (!mInitialized || (mUpdateTime -= TimeManager.DeltaTime) > 0) return;
        mUpdateTime = 1;
        int energy = GetNowEnergy();
        if (energy < 1) Array.ForEach(mGuildTrainingDatas, slot => slot.EndTime += Now - mSeen); // all rounds wait
        mSeen = Now;
        if (energy > 0) Array.ForEach(mUnitSlots, slot => slot.UpdateTime(energy));
        else if (mIsUpdateBefore) UpdateView();
        mIsUpdateBefore = energy > 0;
        UpdateCalcCanTrainingRestTime();
        if (mIsPopupOpen) return;
        if (energy > 0 && mGuildTrainingDatas.Any(static slot => slot.IsTrainingFinish)) Fire(PIN_FINISHED);
        else if (IsCheckPeriodOut()) Fire(PIN_OUT_OF_PERIOD);
    }

    protected override void OnDestroy()
    {
        if (!mInitialized) return;
        if (GuildManager.Instance is { IsTrainingStatus: true } manager) manager.SetupTrainingStatus(GetNowEnergy() < 1 && CalcTrainingUnitNum() > 0);
        SetNotification();
    }

    private int CalcTrainingUnitNum() => mGuildTrainingDatas.Count(slot => slot.SlotNo <= mOpenSlots && slot.EndTime > Now);

    /// <summary>Energy a second.</summary>
    private double CalcCostValue() => CalcTrainingUnitNum() * Rules.OneHourEnergyCost / (double)mCalcCostTime;

    private bool IsCheckPeriodOut() => mGuildTrainingDatas.Any(static slot => UnitOf(slot) is { } unit && IsTrainingUnitPeriodOut(unit.UnitParam.iname));

    /// <summary>Reminds of the moment at which the energy runs out, if the player wants that.</summary>
    private void SetNotification()
    {
        bool reminds = mPushEnergyLimitToggle.IsOn;
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_PUSH_GUILD_TRAINING_ENEGRY, reminds ? 1 : 0);
        MyLocalNotification.ResetGuildTraining(WholeGround);
        if (reminds && EnergyLasts > TimeSpan.Zero)
            MyLocalNotification.SetGuildTraining(LocalizedText.Get("sys.GUILD_TRAINING_PUSH_OUT_OF_ENERGY"), Now + EnergyLasts, WholeGround);
    }

    private void Initialize()
    {
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_GUILD_TRAINING_INIT_BADGE, 1);
        if (Player.Guild?.GetFacilityData(GuildFacilityParam.eFacilityType.BASE_CAMP) is not { } yard || mGuildTrainingEnergy is null || Rules.OneHourEnergyCost <= 0)
        {
            Fire(PIN_ERROR);
            return;
        }
        (mYard, mOpenSlots, mEnableCampaignList) = (yard, yard.GetEffect().training_limit, Hub.MasterParam.GetEnableGuildTraingCampaign() ?? []);
        InitializePagePullDown();
        GameUtility.SetToggle(mPushEnergyLimitToggle, PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_PUSH_GUILD_TRAINING_ENEGRY, -1) != 0);
        UpdateView();
        mInitialized = true;
        Fire(PIN_READY);
    }

    private void UpdateCalcCanTrainingRestTime()
    {
        int energy = GetNowEnergy();
        if (CalcTrainingUnitNum() > 0) mEnergyRestTimeTxt.Show("sys.GUILD_TRAINING_ENERGY_TIME_FORMAT", EnergyLasts);
        else mEnergyRestTimeTxt.Text = LocalizedText.Get("sys.GUILD_TRAINING_SLOT_TIME_DEFAULT"); // nobody uses any
        mEnergyRestTimeTxt.Color = energy < 1 && CalcTrainingUnitNum() > 0 ? RestTimeFontRed : RestTimeFontYellow;
        mEnergyBar.Value = energy / (float)Math.Max(GetMaxEnergy(), 1);
        mNowEnergyTxt.Show(energy);
        mNowEnergyTxt.Color = energy < 1 ? BarNowEnergyDisable : BarNowEnergyEnable;
        mMaxEnergyTxt.Show(GetMaxEnergy());
    }

    /// <summary>Tells one thing at a time: rewards, who was sent home, and once that the energy is gone.</summary>
    private void CheckPopup()
    {
        mIsPopupOpen = true;
        if (mGuildTrainingRewards.Length > 0)
        {
            Fire(PIN_REWARDS);
        }
        else if (mRemoveUnitInames.Length > 0)
        {
            var names = mRemoveUnitInames.Select(static iname => Hub.FindUnitParam(iname)?.name).Distinct();
            string list = string.Concat(names.Select(static name => LocalizedText.Get("sys.GUILD_TRAINING_OUT_OF_TERM_UNIT_NAME", name)));
            mRemoveUnitInames = [];
            UIUtility.SystemMessage(LocalizedText.Get("sys.GUILD_TRAINING_OUT_OF_TERM", list), _ => CheckPopup());
        }
        else
        {
            if (!mInitCheckPop && CalcTrainingUnitNum() > 0 && GetNowEnergy() < 1)
            {
                UIUtility.ConfirmBox(LocalizedText.Get("sys.GUILD_TRAINING_ENERGY_CHARGE_POPUP"), _ => Fire(PIN_REFILL), null,
                    yesText: LocalizedText.Get("sys.GUILD_TRAINING_ENERGY_CHARGE_BTN"));
            }
            (mIsPopupOpen, mInitCheckPop) = (false, true);
        }
    }
}
