using System.Collections;

namespace VIDA;

/// <summary>
/// The screen after a battle: who fought and what they learned, what was found, which missions were fulfilled. It takes what it
/// shows from the battle's scene and tells it when the graph says so.
/// </summary>
[Pin(PIN_IN_START, "演出開始", PinTypes.Input, PIN_IN_START)]
[Pin(PIN_IN_SKIP, "演出スキップ", PinTypes.Input, PIN_IN_SKIP)]
[Pin(PIN_IN_RANKUP_END, "ランクアップ演出終了", PinTypes.Input, 41)]
[Pin(PIN_OUT_END, "演出終了", PinTypes.Output, PIN_OUT_END)]
[Pin(PIN_OUT_RANKUP, "ランクアップ演出表示", PinTypes.Output, PIN_OUT_RANKUP)]
[Pin(PIN_OUT_REPLAY, "GvGリプレイ", PinTypes.Output, PIN_OUT_REPLAY)]
public partial class QuestResult : Screen
{
    public const int PIN_IN_START = 10, PIN_IN_SKIP = 100, PIN_IN_RANKUP_END = 41, PIN_OUT_END = 31, PIN_OUT_RANKUP = 40, PIN_OUT_REPLAY = 200;

    private const string GainSource = "Quests";

    public GameObject? UnitList;
    public GameObject? UnitListItem;

    /// <summary>The row's label that tells how much the unit learned.</summary>
    public GameObject? UnitExpText;

    public GameObject? TreasureList;
    public GameObject? TreasureListItem;
    public GameObject? TreasureListUnit;
    public GameObject? TreasureListArtifact;
    public GameObject? TreasureListConceptCard;

    /// <summary>Lies on things that the player never had.</summary>
    public GameObject? NewIcon;

    public GameObject? MissionDetailSmall;
    public GameObject? MissionDetailLarge;

    public Button? RetryButton;
    public Button? OwaruButton;

    /// <summary>Promises the next quest, unless the way leads back to this one.</summary>
    public Label? OnwardText;
    public Button? StarKakuninButton;
    public Button? TeamUploadButton;
    public Button? ResultSkipButton;
    public AutoRepeatQuestCommon? AutoRepeatQuestStartBtn;
    public Label? TextConsumeAp;
    public Color TextConsumeApColor = Color.White;

    protected QuestParam? mCurrentQuest;
    protected string? mQuestName;
    protected QuestResultData mResultData;

    /// <summary>The units as they were; the screen lets them learn before the player's eyes.</summary>
    protected List<UnitData> mUnits = [];
    protected int[] AcquiredUnitExp = [];
    protected readonly List<GameObject> mUnitListItems = [];
    protected readonly List<GameObject> mTreasureListItems = [];
    protected bool mUseLarge;
    protected BattleResultMissionDetail? mMissionDetail;
    protected List<GameObject> mObjectiveStars = [];

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_START) StartTask(PlayAnimationAsync());
        else if (pinID == PIN_IN_SKIP)
        {
            mResultSkipElement = true;
            GameUtility.SetGameObjectActive(ResultSkipButton, false);
        }
    }

    /// <summary>A party is shown to others once.</summary>
    public void OnPartyUploadFinished()
    {
        if (GlobalVars.PartyUploadFinished && TeamUploadButton) TeamUploadButton!.Interactable = false;
    }

    protected override void Update() => OnPartyUploadFinished();

    protected override void Start()
    {
        GlobalVars.PartyUploadFinished = false;
        foreach (var template in new[] { UnitListItem, TreasureListItem, TreasureListUnit, TreasureListArtifact, TreasureListConceptCard, NewIcon })
            template.OrNull()?.SetActive(false);
        if (SceneBattle.Instance.OrNull() is not { ResultData: { } result, Battle: { } battle })
        {
            DebugUtility.LogError("There is no battle whose result could be shown.");
            return;
        }
        mCurrentQuest = battle.GetQuest();
        (mResultData, mQuestName) = (result, mCurrentQuest?.iname);
        DataSource.Bind(GameObject, mCurrentQuest);
        DataSource.Bind(GameObject, result.Record);
        ShowButtons();
        ChooseUnits(battle);

        if (TreasureListItem) ShowDrops();
        ApplyQuestCampaignParams(battle.QuestCampaignIds);
        if (UnitListItem) AddExpPlayer();
        GlobalVars.PlayerExpOld.Set(result.StartExp);
        GlobalVars.PlayerExpNew.Set(result.StartExp + result.Record.playerexp);
        GlobalVars.PlayerLevelChanged.Set(Hub.Player.Lv != PlayerData.CalcLevelFromExp(result.StartExp));
        RefreshQuestMissionReward();
        for (int i = 0; i < mObjectiveStars.Count; i++)
            if (WasAchieved(i)) GameUtility.SetAnimatorTrigger(mObjectiveStars[i], Star_ClearTrigger);
        Hub.Player.OnGoldChange(result.Record.gold);
        if (result.Record.gold > 0) AnalyticsManager.TrackNonPremiumCurrencyObtain(AnalyticsManager.NonPremiumCurrencyType.Zeni, result.Record.gold, GainSource);
        if (StarKakuninButton)
        {
            StarKakuninButton!.Clicked.Add(OnStarKakuninButtonClick);
            mContinueStarAnimation = false;
        }
        GameUtility.SetGameObjectActive(ResultSkipButton, false);
        GameParameter.UpdateAll(GameObject);
    }

    /// <summary>Makes a row for each unit, with what it learned.</summary>
    protected virtual void AddExpPlayer()
    {
        UnitExpText.OrNull()?.Add<CampaignPartyExp>();
        var list = UnitList.OrNull()?.Transform ?? UnitListItem!.Transform.Parent;
        for (int i = 0; i < mUnits.Count; i++)
        {
            var row = Objects.Copy(UnitListItem!);
            row.Transform.SetParent(list, false);
            row.InChildren<CampaignPartyExp>(inactive: true)?.Exp = AcquiredUnitExp[i];
            mUnitListItems.Add(row);
            DataSource.Bind(row, mUnits[i]);
            row.SetActive(true);
        }
    }

    private void RefreshAutoRepeatQuestBtn() => AutoRepeatQuestStartBtn.OrNull()?.CommonRefreshAutoRepeatQuestButton(mCurrentQuest);

    private void ShowButtons()
    {
        RefreshAutoRepeatQuestBtn();
        if (mCurrentQuest is not { } quest) return;
        bool isNext = mResultData.IsFirstWin && quest.FindNext() is { } next && (!Hub.IsTutorial || GameSettings.Instance.Tutorial_Steps.Contains(next.iname)); // else the opening leads elsewhere
        if (!isNext) GameUtility.SetText(OnwardText, LocalizedText.Get("sys.RESULT_GO_ON"));
        bool newDay = TimeManager.ServerTime.Date > Hub.Player.LoginDate.Date;
        GameUtility.SetGameObjectActive(RetryButton,
            !newDay && !quest.IsMulti && !quest.IsGenAdvBoss && !quest.IsCharacterQuest() &&
            quest.type is not (QuestTypes.Tutorial or QuestTypes.UnitRental or QuestTypes.Raid or QuestTypes.GuildRaid));
        if (RetryButton && QuestParam.GetRaidTicketCount_LimitMax(quest, 1) < 1) RetryButton!.Interactable = false;
        if (TeamUploadButton && quest.type == QuestTypes.Tutorial) TeamUploadButton!.Interactable = false;
    }

    // Things that a battle made, forms that units only took for a while, and borrowed units learn nothing.
    private void ChooseUnits(BattleCore battle)
    {
        foreach (var unit in battle.Units)
        {
            if (unit.IsUnitFlag(EUnitFlag.CreatedBreakObj) || unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) || unit.IsUnitFlag(EUnitFlag.IsHelp)) continue;
            if (battle.IsMultiPlay && unit.OwnerPlayerIndex != battle.MyPlayerIndex) continue;
            if (unit.UnitData is not { } data || Hub.Player.FindUnitDataByUniqueID(data.UniqueID) is null) continue;
            var copy = new UnitData();
            copy.Setup(data);
            mUnits.Add(copy);
        }
    }

    private void ApplyQuestCampaignParams(string[]? campaigns)
    {
        var record = mResultData.Record;
        var running = Hub.FindQuestCampaigns(campaigns);
        foreach (var campaign in running)
        {
            float rate = campaign.GetRate();
            switch (campaign.type)
            {
                case QuestCampaignValueTypes.ExpPlayer:
                    record.playerexp = (int)MathF.Round(rate * record.playerexp);
                    break;
                case QuestCampaignValueTypes.Ap:
                    TextConsumeAp.OrNull()?.Color = TextConsumeApColor;
                    break;
            }
        }
        if (PlayerData.CalcLevelFromExp(mResultData.StartExp) >= Hub.MasterParam.GetPlayerLevelCap()) record.playerexp = 0;
        // Whoever is at a limit learns no more than there is room for.
        AcquiredUnitExp = [.. mUnits.Select(unit => Math.Clamp(unit.GetGainExpCap() - unit.Exp, 0, QuestCampaignData.LessonOf(unit.UnitID, record.unitexp, running)))];
    }

    /// <summary>Long lists of missions scroll.</summary>
    private void RefreshQuestMissionReward()
    {
        if (mCurrentQuest is not { } quest) return;
        mUseLarge = MissionDetailLarge && quest.bonusObjective is { Length: > 3 };
        MissionDetailLarge.OrNull()?.SetActive(mUseLarge);
        MissionDetailSmall.OrNull()?.SetActive(!mUseLarge);
        mMissionDetail = (mUseLarge ? MissionDetailLarge : MissionDetailSmall).OrNull()?.Get<BattleResultMissionDetail>();
        mObjectiveStars = mMissionDetail.OrNull()?.GetObjectiveStars() ?? [];
    }

    /// <summary>Writes what a unit learned on its own object.</summary>
    public class CampaignPartyExp : Component
    {
        public int Exp;

        protected override void Start() => this.Get<Label>()?.Text = Exp.ToString(System.Globalization.CultureInfo.InvariantCulture);
    }
}
