/*
 * Lets a flow graph branch on the state of the game. The Test pin runs Test, whose switch turns
 * Condition into one expression, and SetResult sends the outcome to the Yes or the No output. The
 * expressions read live state: data bound to the GameObject, the static GlobalVars, the running
 * SceneBattle, the player, the master data and stored preferences. The static properties at the
 * top look their object up anew at each read, so an answer holds only for the moment of asking.
 * Longer questions have helpers of their own, and two of these change the state they read.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Asks a question about the player, the quest or the device. What isn't there answers no.</summary>
[NodeType("VIDA/Condition", DefaultNodeColor)]
[Pin(PIN_TEST, "Test", PinTypes.Input)]
[Pin(PIN_YES, "Yes", PinTypes.Output, 1)]
[Pin(PIN_NO, "No", PinTypes.Output, 2)]
public partial class FlowNode_Condition : FlowNode
{
    /// <summary>
    /// Constants, because the Pin attributes on the class take them as arguments, which must be
    /// known at compile time.
    /// </summary>
    public const int PIN_TEST = 100, PIN_YES = 1, PIN_NO = 2;
    /// <summary>
    /// The last second of a UTC day: 18375 × 86400 = 1587600000 is the next midnight. The
    /// comparison is a strict &gt;, so an account made at 1587600000 answers yes and one made at
    /// 1587599999 answers no.
    /// </summary>
    private const int NewStoreSince = 1587599999; // 22 April 2020
    /// <summary>
    /// Compared by a strict &gt; with the free bytes shifted right by 20, which drops the started
    /// megabyte. So 500 × 1048576 = 524288000 bytes are the least that pass; one byte less gives
    /// 499 and answers no.
    /// </summary>
    private const ulong SpaceNeededMb = 499;

    /// <summary>
    /// Picks the arm of the switch in Test. A value without an arm falls to the last one and
    /// answers no without any error, so a new member of Conditions needs its arm there.
    /// </summary>
    public Conditions Condition;

    /// <summary>
    /// Read at each use and not kept, so a replaced instance is noticed. Conditions that go through
    /// it need the GameManager to exist before the node is activated.
    /// </summary>
    private static GameManager Hub => GameManager.Instance;
    private static PlayerData Player => Hub.Player;
    /// <summary>
    /// Supplies the limits for beginners and rune storage. RUNE_STORAGE_CANADD compares the current
    /// size with the maximum from here, while RUNE_STORAGE_IS_FULL asks the player, so the two are
    /// separate questions and not one expression negated.
    /// </summary>
    private static FixParam Fix => Hub.MasterParam.FixParam;
    /// <summary>
    /// Looks up the quest by the id chosen in GlobalVars. An unknown id gives null, which the
    /// patterns and the "== true" tests in Test turn into no.
    /// </summary>
    private static QuestParam? SelectedQuest => Hub.FindQuest(GlobalVars.SelectedQuestID);
    /// <summary>
    /// Serves three questions that differ in strictness: the HEAD one also wants at least one
    /// child, so a GPS chapter with an empty list of children answers no there but yes to
    /// QUEST_IS_GPSCHAPTER_QUEST.
    /// </summary>
    private static ChapterParam? SelectedChapter => Hub.FindArea(GlobalVars.SelectedChapter);
    /// <summary>
    /// Goes through OrNull so that the ?. and the property patterns in Test can treat an absent
    /// battle as plain null.
    /// </summary>
    private static SceneBattle? Scene => SceneBattle.Instance.OrNull();
    /// <summary>
    /// Null outside a battle. Conditions that also make sense before one fall back to
    /// SelectedQuest; QUEST_IS_HAVE_MISSION first tries the boss of an open MapEventPage with an
    /// EventParam, and then doesn't look at the selected quest. A quest here implies a Scene, which
    /// is why the arena and duel arms may write "Scene!".
    /// </summary>
    private static QuestParam? BattleQuest => Scene?.CurrentQuest;
    /// <summary>
    /// Tests the lowest bit only: flags of 6 (binary 110) give false, 7 (binary 111) gives true.
    /// Once it is set, the question about disk space answers yes without measuring, and the
    /// reminder to link an account becomes possible.
    /// </summary>
    private static bool TutorialEnded => (Player.TutorialFlags & 1) != 0;

    public override void OnActivate(int pinID)
    {
        // Other pins are ignored. The question is asked just once per activation, which matters
        // for Ulmy_LANGUAGE and DIFFERENT_VERSION, whose yes is used up by asking.
        if (pinID == PIN_TEST) SetResult(Test());
    }

    /// <summary>
    /// Comparing a nullable with "== true" or "&gt;" gives false for null, so no guard is needed: a
    /// support cost of 500 against 300 gold answers yes to IS_NOT_ENOUGH_SUPPORT_COST, equal
    /// amounts answer no, and so does a missing support. PARTY_LEADEREXIST is different: TrueForAll
    /// holds for an empty list, so a player without parties gets yes. QUEST_FIRSTTURN counts a
    /// UnitStartCount of 0 as well as 1.
    /// </summary>
    public bool Test() => Condition switch
    {
        Conditions.PARTY_LEADERSKILLAVAIL => GetLeaderSkill(DataSource.FindDataOfClass<PartyData>(GameObject, null)) != null,
        Conditions.PARTY_LEADEREXIST => Player.Partys.TrueForAll(party => party.GetUnitUniqueID(party.LeaderIndex) != 0),
        Conditions.IS_GET_UNIT => DataSource.FindDataOfClass<UnitParam>(GameObject, null) is { } unit &&
            Player.FindUnitDataByUnitID(unit.iname) != null,
        Conditions.SOMEBODY_CAN_JOIN => Player.CanGainUnit,
        Conditions.Ulmy_ARENA_UNIT_CHECK => IsArenaPartyFull(),

        Conditions.FRIEND_VALID => GetSupportData() != null,
        Conditions.FRIEND_ISFRIEND => GetSupportData() is { IsFriend: true },
        Conditions.FRIEND_LEADERSKILLAVAIL => GetSupportData()?.LeaderSkill != null,
        Conditions.IS_NOT_ENOUGH_SUPPORT_COST => GetSupportData()?.Cost > Player.Gold,
        Conditions.QUEST_NEEDFRIENDREQUEST => GlobalVars.SelectedSupport.Get() is { IsFriend: false } support &&
            !Player.Friends.Exists(friend => friend.FUID == support.FUID),

        Conditions.QUEST_DROPSKAKERA => DataSource.FindDataOfClass<QuestParam>(GameObject, null) is { } bound &&
            QuestDropParam.Instance?.GetHardDropPiece(bound.iname, GlobalVars.GetDropTableGeneratedDateTime()) != null,
        Conditions.QUEST_HASENOUGHSTAMINA => SelectedQuest is { } quest && Player.Stamina >= quest.RequiredApWithPlayerLv(Player.Lv),
        Conditions.QUEST_IS_SHOW_REVIEW => SelectedQuest is { ShowReviewPopup: true },
        Conditions.SELECTQUEST_IS_MULTIGPS => SelectedQuest is { IsMultiAreaQuest: true },
        Conditions.LINEQUEST_IS_MULTIGPS => Hub.FindQuest(FlowNode_OnUrlSchemeLaunch.LINEParam_Pending.iname) is { IsMultiAreaQuest: true },
        Conditions.GPSQUEST_IS_VALID => Hub.IsValidAreaQuest(),
        Conditions.MULTI_GPSQUEST_IS_VALID => Hub.IsValidMultiAreaQuest(),
        Conditions.POINT_QUEST_ENABLE => PointQuestParam.GetPointQuestParam(BattleQuest?.iname ?? GlobalVars.SelectedQuestID) != null,
        Conditions.TOWER_QUEST_HAVE_MISSION => SelectedQuest?.HasMission() == true,
        Conditions.QUEST_IS_HAVE_MISSION => (BattleQuest ?? (Objects.First<MapEventPage>() is { EventParam: not null } room ? room.Boss : SelectedQuest))?.HasMission() == true,
        Conditions.QUEST_IS_GEN_ADV_BOSS => (BattleQuest ?? SelectedQuest) is { IsGenAdvBoss: true },
        Conditions.QUEST_IS_GEN_ADV_LAP_BOSS => (BattleQuest ?? SelectedQuest) is { IsGenAdvBoss: true } boss && MapEvents.ModeOf(boss) is { IsLapBoss: true },
        Conditions.QUEST_IS_GPSCHAPTER_HEAD => SelectedChapter is { children.Count: > 0 } chapter && chapter.IsGpsQuest(),
        Conditions.QUEST_IS_GPSCHAPTER_QUEST => SelectedChapter?.IsGpsQuest() == true,
        Conditions.QUEST_IS_GPSCHAPTER_QUEST_VALID => SelectedChapter?.HasGpsQuest() == true,
        Conditions.QUEST_ENDSILENT => BattleQuest is { Silent: true },
        Conditions.QUEST_IS_GPS => BattleQuest is { IsGps: true },
        Conditions.QUEST_ISARENA => BattleQuest != null && Scene!.IsPlayingArenaQuest,
        Conditions.QUEST_ISDUEL => BattleQuest != null && Scene!.IsPlayingDuelQuest,
        Conditions.QUEST_IS_ORDEAL => BattleQuest is { type: QuestTypes.Ordeal },
        Conditions.QUEST_IS_ENABLE_AUTOBATTLE => BattleQuest?.CheckAllowedAutoBattle() == true,
        Conditions.QUEST_IS_AUTOBATTLE => Scene?.Battle is { IsAutoBattle: true },
        Conditions.QUEST_ISMULTIPLAY => BattleQuest is { IsMulti: true },
        Conditions.QUEST_IS_RANKINGQUEST => Scene?.Battle is { IsRankingQuest: true },
        Conditions.TARGET_COMMANDVALID => Scene is { UIParam_TargetValid: true },
        Conditions.QUEST_FIRSTTURN => Scene is { UnitStartCount: < 2 },

        Conditions.QUEST_HASREWARD => Scene?.Battle?.GetQuestRecord() is { IsZero: false },
        Conditions.QUEST_IS_FIRST_CLEAR => Scene is { IsFirstWin: true },
        Conditions.QUEST_IS_PLAY_LAST_DEMO => Scene is { IsPlayLastDemo: true },
        Conditions.QUEST_IS_GET_UNIT => Scene is { IsGetFirstClearItem: true },
        Conditions.QUEST_END_CARD_IS_SENDMAIL => Scene is { IsCardSendMail: true },
        Conditions.QUEST_IS_RANKINGQUEST_NEWSCORE => Scene is { IsRankingQuestNewScore: true },
        Conditions.QUEST_IS_RANKINGQUEST_JOIN_REWARD => Scene is { IsRankingQuestJoinReward: true },
        Conditions.QUEST_IS_RANKINGQUEST_RESULT_VALIDRANK => Scene is { ValidateRankingQuestRank: true },

        Conditions.PLAYER_LEVELCHANGED => GlobalVars.PlayerLevelChanged,
        Conditions.BTLIDSET => GlobalVars.BtlID != 0,
        Conditions.SCENE_CHANGING => HomeWindow.mInstance.OrNull() is { IsSceneChanging: true },
        Conditions.MULTI_PLAY_IS_UNLOCKED => Player.CheckUnlock(UnlockTargets.MultiPlay),
        Conditions.VERSUS_UNLOCK => Player.CheckUnlock(UnlockTargets.MultiVS),
        Conditions.IS_BEGINNER => Player.IsBeginner(),
        Conditions.SHOW_BEGINNER_TOP_NOTIFY => Player.IsBeginner() &&
            PlayerPrefsUtility.GetInt(PlayerPrefsUtility.BEGINNER_TOP_HAS_VISITED) == 0,
        Conditions.Ulmy_BEGINNER_QUEST_INCOMPLETE => Player.Lv < Fix.NonBeginnerLevel && Player.IsBeginnerEventQuestLocked() &&
            Hub.mQuests.Exists(quest => quest.iname.Contains("QE_EV_BEGINNER") && quest.state != QuestStates.Cleared),
        Conditions.IS_END_TUTORIAL => TutorialEnded,
        Conditions.TERMSOFUSE_AGREED => Hub.IsAgreeTermsOfUse(),
        Conditions.IS_AUTOREPEATQUEST_MEASURING => Player.IsAutoRepeatQuestMeasuring,
        Conditions.BOND_MISSION_BADGE => BondTop.Instance.OrNull() is { HasReward: true },
        Conditions.BOND_TOP_BADGE => BondBadgeManager.IsBadgeTopEnable(is_new_group_check: true),
        Conditions.VALID_GPSGIFT => Player.ValidGpsGift,
        Conditions.VALID_FIRST_CHARGE_CAMPAIGN => Player.FirstChargeStatus is 1 or 2,
        Conditions.GUERRILLASHOP_IS_STARTED => Player.IsGuerrillaShopStarted,
        Conditions.RUNE_STORAGE_CANADD => Player.CurrentRuneStorageSize < Fix.RuneStorageMax,
        Conditions.RUNE_STORAGE_IS_FULL => Player.IsRuneStorageFull,
        Conditions.AUTO_REPEAT_QUEST_BOX_CAN_ADD => !Player.IsAutoRepeatQuestBoxSizeLimit(),
        Conditions.Ulmy_IS_SEASON_PASS_ACTIVE => Player.IsSeasonActive(),
        Conditions.Ulmy_IS_ACCOUNT_AFTER_FGS_DROP => Player.NewGameAt > NewStoreSince,

        Conditions.NEWGAME => GameUtility.Config_NewGame.Value,
        Conditions.DEBUGBUILD => GameUtility.IsDebugBuild,
        Conditions.PRODUCTIONBUILD => GameUtility.IsProductionBuild,
        Conditions.Ulmy_AUTO_BATTLE_ENABLED => GameUtility.Config_UseAutoPlay.Value,
        Conditions.Ulmy_SPEEDUP_ENABLED => PlayerPrefsUtility.GetInt("SPEED_UP") != 0,
        Conditions.Ulmy_IS_THIRDPARTYDATACOLLECTION_POPUP => GameUtility.Config_SeenTitleAFTrackingPopup.Value || Network.Hosting != Hosting.Operated, // else nobody could count
        Conditions.Ulmy_LANGUAGE => MustChooseLanguage(),
        Conditions.Ulmy_CHECK_ACCOUNT_LINK => MustLinkAccount(),
        Conditions.Ulmy_DISK_SPACE_AVAILABLE => TutorialEnded || Hostprobe.Sys.GetAvailableStorageBytes() >> 20 > SpaceNeededMb,
        Conditions.DIFFERENT_VERSION => IsNewVersion(),
        Conditions.DLC_SHOWSIZEBEFOREDOWNLOADING => AssetDownloader.IsEnableShowSizeBeforeDownloading(usePlayerPrefs: true),
        Conditions.DLC_SHOWSIZEBEFOREDOWNLOADINGNOPREFS => AssetDownloader.IsEnableShowSizeBeforeDownloading(usePlayerPrefs: false),
        Conditions.Ulmy_CHECK_ANDROID_PERMISSION or Conditions.Ulmy_IS_MOL_BUILD => false, // desktops grant storage unasked

        Conditions.GET_ARENA_REWARD => true,
        Conditions.ARENA_RANKUP => Scene?.IsArenaRankupInfo() == true,
        Conditions.SHOW_ARENA_REWARD_RANKING => GlobalVars.ArenaAward?.reward?.rank?.IsReward() == true,
        Conditions.SHOW_ARENA_REWARD_DEFENSE => GlobalVars.ArenaAward is { defense_count: > 0, reward.defense: { } defence } && defence.IsReward(),
        _ => false,
    };

    /// <summary>
    /// Fires just one of the two outputs. It doesn't look at Condition, so a caller can pass in an
    /// answer found in another way.
    /// </summary>
    public void SetResult(bool result) => ActivateOutputLinks(result ? PIN_YES : PIN_NO);

    /// <summary>
    /// Data bound to the object wins over the support selected globally; null when there is
    /// neither. QUEST_NEEDFRIENDREQUEST doesn't come through here but reads the global selection
    /// directly, so bound data has no effect on it.
    /// </summary>
    public SupportData? GetSupportData() => DataSource.FindDataOfClass<SupportData>(GameObject, null) ?? GlobalVars.SelectedSupport.Get();

    /// <summary>The skill that the leader of a party gives to everybody.</summary>
    public static SkillData? GetLeaderSkill(PartyData? party) =>
        party == null ? null : Player.FindUnitDataByUniqueID(party.GetUnitUniqueID(party.LeaderIndex))?.LeaderSkill;

    private static bool IsArenaPartyFull()
    {
        // The enum value serves as the index, so Partys must keep the order of PlayerPartyTypes. A
        // list too short for it gives null here instead of an exception, and the answer is no.
        if (Player.Partys.ElementAtOrDefault((int)PlayerPartyTypes.Arena) is not { } party) return false;
        EngineLog.Info($"size {party.Num} req {party.ARENAWAITMEMBER}");
        // Reaching the required number is enough: with 3 required, a size of 3 answers yes and 2
        // answers no.
        return party.Num >= party.ARENAWAITMEMBER;
    }

    /// <summary>True once after the language was reset.</summary>
    private static bool MustChooseLanguage()
    {
        // The flag has to be copied before it is cleared, or the request would be lost. It is
        // shared by the whole program, so of several nodes that ask, the first one takes the yes.
        bool must = GameUtility.ForceLanguageSelection;
        GameUtility.ForceLanguageSelection = false;
        return must;
    }

    /// <summary>Players without a linked account are reminded when they return after a day.</summary>
    private static bool MustLinkAccount() =>
        PlayerPrefsUtility.GetInt("AccountLinked") != 1 && TutorialEnded &&
        DateTime.TryParseExact(
            PlayerPrefsUtility.GetString("LastLoginTime"), "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var last) &&
        TimeManager.DeviceTime - last.ToLocalTime() > TimeSpan.FromDays(1);

    /// <summary>True once for each version of the program.</summary>
    private static bool IsNewVersion()
    {
        string version = Hostprobe.App.GetBundleVersion();
        // Any difference counts, not only a higher number: going back from "1.2" to "1.1" also
        // answers yes.
        if (version == PlayerPrefsUtility.GetString(PlayerPrefsUtility.AWAKE_VERSION)) return false;
        // Stored before the graph learns the answer, so the yes isn't repeated even if what
        // follows it is broken off.
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.AWAKE_VERSION, version, true);
        return true;
    }
}
