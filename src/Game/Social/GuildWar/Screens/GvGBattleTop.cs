/*
 * Runs the window in which the player's party faces the guards of a chosen place. SetupSelfParty
 * and SetupFront take in the server's answers, and Update turns the times they leave into clocks,
 * button states and automatic refreshes. Buttons fire output pins; before a battle, all it needs
 * is first written to GlobalVars. The leader skill is switched through a temporary party that is
 * handed to the war manager.
 */
namespace VIDA;

/// <summary>The player's party before the guards of a place.</summary>
[Pin(PIN_BATTLE, "Battle Start", PinTypes.Output, 101)]
[Pin(PIN_FIRST_BATTLE, "Battle Start with Message", PinTypes.Output, 102)]
[Pin(PIN_REFRESH, "Select Refresh", PinTypes.Output, 103)]
[Pin(PIN_PARTY, "Confirm Party", PinTypes.Output, 104)]
[Pin(PIN_LEAD, "Leader Skill changed", PinTypes.Output, 105)]
public class GvGBattleTop : GvGNodeWindow
{
    public const int PIN_BATTLE = 101, PIN_FIRST_BATTLE = 102, PIN_REFRESH = 103, PIN_PARTY = 104, PIN_LEAD = 105;

    public GvGPartyContent SelfPartyContent;
    public GameObject OccupyButton, NoParty, mStrength;
    public Label PhaseText, NextText, TotalAttackText, LeaderSkillText, TeamCountText, RemainCoolTimeText, mSelfBeatNumText, mSelfTotalBeatNumText;
    public Button mUpdateButton, ChangeLeaderSkillButton;

    /// <summary>The sign of a unit, and that of a card: whose skill leads.</summary>
    public ImageArray LeaderSkillTarget;

    private GvGParty? mSelfParty;
    /// <summary>
    /// The maximum means "not yet": neither the refresh button nor the automatic refresh works
    /// until SetupFront has set real times.
    /// </summary>
    private DateTime mAttackCoolTime, mCanRefreshTime = DateTime.MaxValue, mCanAutoRefreshTime = DateTime.MaxValue;
    private int mBattleSeed;

    public void SetupSelfParty(JSON_GvGParty json, int seed, long coolTime)
    {
        (mSelfParty, mBattleSeed, mAttackCoolTime) = (GvGParty.From(json), seed, TimeManager.FromUnixTime(coolTime));
        War.SelfParty = mSelfParty;
        SelfPartyContent.Setup(mSelfParty);
        bool hasParty = mSelfParty.Units.Count > 0;
        NoParty.SetActive(!hasParty);
        mStrength.SetActive(hasParty);
        // The cast makes each addition long, so neither a unit's sum nor the total is limited to
        // the int range.
        TotalAttackText.Show(mSelfParty.Units.Sum(static unit => (long)unit.Status.param.atk + unit.Status.param.mag));
        // The first unit leads; an empty party has none, and the lines below allow for that.
        var leader = mSelfParty.Units.FirstOrDefault();
        LeaderSkillText.Text = leader?.CurrentLeaderSkill?.Name ?? "–";
        LeaderSkillTarget.ImageIndex = leader?.IsEquipConceptLeaderSkill() == true ? 1 : 0;
        // The leader can be switched only before the party's first win, and only if its main card
        // has a usable leader skill.
        ChangeLeaderSkillButton.Interactable = mSelfParty.WinNum == 0 && leader?.MainConceptCard?.LeaderSkillIsAvailable() == true;
        mSelfBeatNumText.Text = $"{json.beat_num}";
    }

    /// <summary>How the attack goes for the whole guild, and when to look again.</summary>
    public void SetupFront(int guards, int totalBeatNum, int refreshWait, int autoRefreshWait)
    {
        var now = TimeManager.ServerTime;
        (mCanRefreshTime, mCanAutoRefreshTime) = (now.AddSeconds(refreshWait), now.AddSeconds(autoRefreshWait));
        TeamCountText.Text = $"{guards}";
        mSelfTotalBeatNumText.Text = $"{totalBeatNum}";
        // The place can be taken once no guards are left.
        OccupyButton.SetActive(guards == 0);
    }

    /// <summary>
    /// Pushes both times out to the maximum before firing, so Update doesn't ask again in each
    /// frame until SetupFront brings new waits.
    /// </summary>
    public void OnRefresh()
    {
        (mCanRefreshTime, mCanAutoRefreshTime) = (DateTime.MaxValue, DateTime.MaxValue);
        Fire(PIN_REFRESH);
    }

    public void OnselectpartyEdit() => Fire(PIN_PARTY);

    /// <summary>The same party sets out anew, led by its leader's card, or by its leader again.</summary>
    public void OnChangeLeaderSkill()
    {
        UnitData[] party = [.. mSelfParty!.Units];
        UnitOverWriteUtility.CreateTempParty(eOverWritePartyType.GvGTemp, party.Length);
        UnitOverWriteUtility.CopyTempParty(eOverWritePartyType.GvGTemp, party);
        // The negation makes this a switch: a card's skill gives way to the unit's own, and the
        // other way round.
        UnitOverWriteUtility.SetTempLeaderSkill(eOverWritePartyType.GvGTemp, party[0].UniqueID, !party[0].IsEquipConceptLeaderSkill());
        // Must come between setting the skill and destroying the temporary party, which is gone
        // after the next line.
        War.SetOverWriteParty(UnitOverWriteUtility.PartiesOf(eOverWritePartyType.GvGTemp)[0]);
        UnitOverWriteUtility.DestroyTempParty(eOverWritePartyType.GvGTemp);
        Fire(PIN_LEAD);
    }

    /// <summary>
    /// The battle's sides, seed and place travel through GlobalVars, so they must all be set before
    /// a pin fires. The two flags are cleared so that nothing remains from an earlier replay or
    /// capture.
    /// </summary>
    public void OnBattle(GameObject row)
    {
        GlobalVars.GvGOffenseParty.Set(mSelfParty);
        GlobalVars.GvGDefenseParty.Set(row.Get<GvGPartyContent>()!.Party);
        GlobalVars.GvGBattleSeed.Set(mBattleSeed);
        GlobalVars.GvGNodeId.Set(War.SelectNodeId);
        GlobalVars.GvGGroupId.Set(GvGManager.GvGGroupId);
        GlobalVars.GvGBattleReplay.Set(false);
        GlobalVars.ResultGvGCapture.Set(false);
        // A party without a win yet gets the start with a message.
        Fire(mSelfParty is { WinNum: > 0 } ? PIN_BATTLE : PIN_FIRST_BATTLE);
    }

    protected override void Update()
    {
        var now = TimeManager.ServerTime;
        var (phase, until) = War.GvGPeriod.PhaseAt(now);
        PhaseText.Text = LocalizedText.Get(GvGInfo.CaptionOf(phase));
        NextText.Show("sys.GVG_PHASE_TIME", until - now);
        // Attacking takes a party with units, an elapsed rest and an attack phase, all checked
        // each frame.
        bool rests = now < mAttackCoolTime, isReady = mSelfParty is { Units.Count: > 0 } && !rests && phase.IsOffence();
        // The cast drops fractions, so one second is added: 59.4 seconds left show as 60, and the
        // clock never reads 0 while the rest lasts.
        RemainCoolTimeText.Text = rests ? LocalizedText.Get("sys.GVG_ATTACK_WAIT", TimeManager.ToMinSecString((long)(mAttackCoolTime - now).TotalSeconds + 1)) : "";
        foreach (var row in PartyList) row.Get<GvGPartyContent>()!.BattleButton!.Interactable = isReady;
        mUpdateButton.Interactable = now > mCanRefreshTime;
        // Waits while another request is running and tries again in the next frame.
        if (now > mCanAutoRefreshTime && !Network.IsConnecting) OnRefresh();
    }
}
