namespace VIDA;

// What the screen's author sets.
public partial class PartyWindow2
{
    public EditPartyTypes PartyType = EditPartyTypes.Normal;

    public GenericSlot? UnitSlotTemplate;
    public GenericSlot? NpcSlotTemplate;
    public GenericSlot? CardSlotTemplate;
    public Transform? MainMemberHolder;
    public Transform? SubMemberHolder;
    public Transform? MainMemberCardHolder;
    public Transform? SubMemberCardHolder;

    /// <summary>Sets a slot in motion when somebody else stands there.</summary>
    public string SlotChangeTrigger = "";

    // Invite to fill the first empty place.
    public GameObject? AddMainUnitOverlay;
    public GameObject? AddSubUnitOverlay;

    public Toggle[] TeamTabs = [];
    public Label? TotalCombatPower;

    /// <summary>One of them tells for which level the quest was made: the second if the party is still below it.</summary>
    public Label? LevelReached, LevelMissed;

    /// <summary>Tell whoever has weak members and nothing left to read where there is more. One of them shows at most.</summary>
    public VIDA_Button? MailTeaches, MissionsTeach;
    public GenericSlot? LeaderSkill;
    public GenericSlot? SupportSkill;
    public ImageArray? LeaderSkillBGImageArray;
    public GameObject? ConceptCardBonus;
    public Label? ConceptCardBonusRate;
    public VIDA_Button? ChangeLeaderSkillButton;

    /// <summary>Stands there while there is no quest to name.</summary>
    public GameObject? Title;
    public GameObject? QuestInfo;
    public VIDA_Button? QuestInfoButton;

    /// <summary>Those of the quest, where it has some. What they ask for stands behind the button.</summary>
    public GameObject? QuestStars;

    /// <summary>What today changes about it.</summary>
    public QuestCampaignCreate? QuestCampaigns;
    public string QuestDetail = "";
    public string QuestDetailMulti = "";
    public bool ShowQuestInfo = true;

    /// <summary>Tells what earns points in a quest that gives any.</summary>
    public VIDA_Button? PointQuestMissionConfirmBtn;

    /// <summary>Tells which jobs are at home on the quest's ground, if any are.</summary>
    public VIDA_Button? ButtonMapEffectQuest;
    public string PrefabMapEffectQuest = "UI/MapEffect";

    /// <summary>Says that the party goes on from the guild raid's last boss.</summary>
    public GameObject? mGuildRaidForcedDeck;

    /// <summary>The party is formed for a quest, not just so.</summary>
    public bool UseQuestInfo = true;
    public bool ShowRaidInfo = true;

    public VIDA_Button? ForwardButton;
    public VIDA_Button? LimitForwardButton;
    public VIDA_Button? ChallangeCountResetButton;
    public Label? ChallangeCountResetButtonText;
    public string CHALLENGE_COUNT_RESET_CONFIRM = "UI/ChallengeCountResetConfirm";
    public string CHALLENGE_COUNT_RESET_COMPLETE = "UI/ChallengeCountResetComplete";
    public VIDA_Button? BackButton;

    /// <summary>Leads back, too, where the party is only formed and sets out from another screen.</summary>
    public VIDA_Button? DoneButton;

    public bool ShowForwardButton = true;
    public bool ShowBackButton = true;

    /// <summary>Opens with the team that another screen chose.</summary>
    public bool EnableTeamAssign;

    /// <summary>Marks units that the quest doesn't allow.</summary>
    public GameObject? SankaFukaTemplate;
    public float SankaFukaOpacity = 0.5f;

    public VIDA_Button? RecommendTeamButton;

    /// <summary>A sign at that button while the party could be stronger.</summary>
    public GameObject? FillHelps;

    /// <summary>The same, asking first what the party is to be good at.</summary>
    public VIDA_Button? RecommendKindButton;
    public VIDA_Button? BreakupButton;
    public VIDA_Button? RenameButton;
    public VIDA_Button? PrevButton;
    public VIDA_Button? NextButton;
    public VIDA_Button? RecentTeamButton;
    public Label? TextFixParty;
    public RectTransform? MainRect;

    public Toggle? ToggleDirectineCut;
    public Toggle? ToggleZoomEffect;
    public GameObject? QuestUnitCond;

    /// <summary>In these parties units keep jobs of their own.</summary>
    public PlayerPartyTypes[] SaveJobs = [PlayerPartyTypes.ArenaDef];

    /// <summary>The quest's hero leads while nobody else does.</summary>
    public bool EnableHeroSolo = true;
    public VIDA_Button? BattleSettingButton;
    public VIDA_Button? HelpButton;
    public GameObject? Filter;
    public string UNITLIST_WINDOW_PATH = "UI/UnitListWindow";
    public GameObject? StoryExChallengeCount;

    /// <summary>Nobody sets out from here while a quest repeats: GO leads to the screen's graph at once, which tells of that.</summary>
    public bool WaitsForRepeats;
    public VIDA_Button? AutoRepeatQuestBtn;
    public VIDA_Button? AutoRepeatQuestBtnMask;
    public VIDA_Button? AutoRepeatQuestBestTimeBtn;
    public VIDA_Button? AutoRepeatQuestBestTimeBtnMask;
    public Label? AutoRepeatQuestBestTimeText;
}
