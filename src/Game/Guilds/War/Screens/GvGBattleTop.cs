namespace VIDA;

/// <summary>The player's party before the guards of a place.</summary>
[Pin(PIN_OUTPUT_BATTLE, "Battle Start", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_BATTLE_WITH_MESSAGE, "Battle Start with Message", PinTypes.Output, 102)]
[Pin(PIN_OUTPUT_SELAUTOREFRESH, "Select Refresh", PinTypes.Output, 103)]
[Pin(PIN_OUTPUT_CONFIRMPARTY, "Confirm Party", PinTypes.Output, 104)]
[Pin(PIN_LEAD, "Leader Skill changed", PinTypes.Output, 105)]
public class GvGBattleTop : GvGNodeWindow
{
    public const int PIN_OUTPUT_BATTLE = 101, PIN_OUTPUT_BATTLE_WITH_MESSAGE = 102, PIN_OUTPUT_SELAUTOREFRESH = 103, PIN_OUTPUT_CONFIRMPARTY = 104, PIN_LEAD = 105;

    public GvGPartyContent SelfPartyContent;
    public GameObject OccupyButton, NoParty, mStrength;
    public Label PhaseText, NextText, TotalAttackText, LeaderSkillText, TeamCountText, RemainCoolTimeText, mSelfpartyBeatNumText, mSelfTotalBeatNumText;
    public Button mUpdateButton, ChangeLeaderSkillButton;

    /// <summary>The sign of a unit, and that of a card: whose skill leads.</summary>
    public ImageArray LeaderSkillTarget;

    private GvGParty? SelfParty;
    private DateTime AttackCoolTime, CanRefreshTime = DateTime.MaxValue, mCanAutoRefreshTime = DateTime.MaxValue;
    private int BattleSeed;

    private bool IsCoolTime => TimeManager.ServerTime < AttackCoolTime;
    private bool CanRefresh => TimeManager.ServerTime > CanRefreshTime;

    /// <param name="json">The party that is out, perhaps of nobody.</param>
    /// <param name="seed">Of its next battle.</param>
    /// <param name="coolTime">When it may attack again. Below 0, as with the seed, what was known holds.</param>
    public void SetupSelfParty(JSON_GvGParty json, int seed, long coolTime)
    {
        SelfParty = GvGParty.From(json);
        if (seed >= 0) BattleSeed = seed;
        if (coolTime >= 0) AttackCoolTime = TimeManager.FromUnixTime(coolTime);
        War.SelfParty = SelfParty;
        SelfPartyContent.Setup(SelfParty);
        bool hasParty = SelfParty.Units.Count > 0;
        NoParty.SetActive(!hasParty);
        mStrength.SetActive(hasParty);
        TotalAttackText.Show(PartyUtility.CalcTotalAttack(SelfParty.Units));
        var leader = SelfParty.Units.FirstOrDefault();
        LeaderSkillText.Text = leader?.CurrentLeaderSkill?.Name ?? "–";
        LeaderSkillTarget.ImageIndex = leader?.IsEquipConceptLeaderSkill() == true ? 1 : 0;
        ChangeLeaderSkillButton.Interactable = SelfParty.WinNum == 0 && leader?.MainConceptCard?.LeaderSkillIsAvailable() == true;
    }

    /// <summary>The parties that the player and the guild have beaten; below 0 for what hasn't changed.</summary>
    public void SetupSelfBeatCount(int beatNum, int totalBeatNum)
    {
        if (beatNum >= 0) mSelfpartyBeatNumText.Text = Written.Number(beatNum);
        if (totalBeatNum >= 0) mSelfTotalBeatNumText.Text = Written.Number(totalBeatNum);
    }

    /// <summary>How many parties are left on guard, and when to look again.</summary>
    public void SetupRefresh(int guards, int refreshWait, int autoRefreshWait)
    {
        var now = TimeManager.ServerTime;
        (CanRefreshTime, mCanAutoRefreshTime) = (now.AddSeconds(refreshWait), now.AddSeconds(autoRefreshWait));
        TeamCountText.Text = Written.Number(guards);
        OccupyButton.SetActive(guards == 0);
    }

    public void OnRefresh()
    {
        (CanRefreshTime, mCanAutoRefreshTime) = (DateTime.MaxValue, DateTime.MaxValue);
        Fire(PIN_OUTPUT_SELAUTOREFRESH);
    }

    public void OnselectpartyEdit() => Fire(PIN_OUTPUT_CONFIRMPARTY);

    /// <summary>The same party sets out anew, led by its leader's card, or by its leader again.</summary>
    public void OnChangeLeaderSkill()
    {
        UnitData[] party = [.. SelfParty!.Units];
        UnitOverWriteUtility.CreateTempParty(eOverWritePartyType.GvGTemp, party.Length);
        UnitOverWriteUtility.CopyTempParty(eOverWritePartyType.GvGTemp, party);
        UnitOverWriteUtility.SetTempLeaderSkill(eOverWritePartyType.GvGTemp, party[0].UniqueID, !party[0].IsEquipConceptLeaderSkill());
        War.SetOverWriteParty(UnitOverWriteUtility.PartiesOf(eOverWritePartyType.GvGTemp)[0]);
        UnitOverWriteUtility.DestroyTempParty(eOverWritePartyType.GvGTemp);
        Fire(PIN_LEAD);
    }

    public void OnBattle(GameObject row)
    {
        GlobalVars.GvGOffenseParty.Set(SelfParty);
        GlobalVars.GvGDefenseParty.Set(row.Get<GvGPartyContent>()!.Party);
        GlobalVars.GvGBattleSeed.Set(BattleSeed);
        GlobalVars.GvGNodeId.Set(War.SelectNodeId);
        GlobalVars.GvGGroupId.Set(GvGManager.GvGGroupId);
        GlobalVars.GvGBattleReplay.Set(false);
        GlobalVars.ResultGvGCapture.Set(false);
        Fire(SelfParty is { WinNum: > 0 } ? PIN_OUTPUT_BATTLE : PIN_OUTPUT_BATTLE_WITH_MESSAGE);
    }

    protected override void Update()
    {
        GvGInfo.SetNextPhaseTime(PhaseText, NextText);
        bool isReady = SelfParty is { Units.Count: > 0 } && !IsCoolTime && War.GvGStatusPhase.IsOffence();
        RemainCoolTimeText.Text = IsCoolTime ? LocalizedText.Get("sys.GVG_ATTACK_WAIT", TimeManager.ToMinSecString((long)(AttackCoolTime - TimeManager.ServerTime).TotalSeconds + 1)) : "";
        foreach (var row in PartyList) row.Get<GvGPartyContent>()!.BattleButton!.Interactable = isReady;
        mUpdateButton.Interactable = CanRefresh;
        if (TimeManager.ServerTime > mCanAutoRefreshTime && !Network.IsConnecting) OnRefresh();
    }
}
