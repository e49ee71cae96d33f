/*
 * Holds the key strings that the rest of PlayerPrefsUtility and the settings in GameUtility pass
 * to the store. The constant's name matters to the code alone, while its text is what finds a
 * value again: change the text and the old value stays behind unread, with the caller's default in
 * its place. Keys share one store, so a new text must differ from those here and from the ones
 * GameUtility spells out itself, such as "Skill_Animation" or "UseAutoPlaySinceBattle". Some texts
 * are beginnings to which code adds an ending.
 */
namespace VIDA;

/// <summary>Names under which settings and small screen states are kept. Players have them on disk, odd spellings included.</summary>
public static partial class PlayerPrefsUtility
{
    /// <summary>
    /// The three volumes are stored as floats and read as 1 when missing. GameUtility caches them
    /// after the first read, so writing to these keys directly doesn't change a volume already
    /// read.
    /// </summary>
    public const string CONFIG_SOUNDVOLUME = "SoundVolume";
    public const string CONFIG_MUSICVOLUME = "MusicVolume";
    public const string CONFIG_VOICEVOLUME = "VoiceVolume";
    /// <summary>
    /// Holds the number of a MoveInputMethods member; a missing key reads as 0.
    /// </summary>
    public const string CONFIG_INPUTMETHOD = "InputMethod";
    /// <summary>
    /// Written with an immediate save, unlike the volumes above. A missing key is reported as null,
    /// which callers can tell from an empty text.
    /// </summary>
    public const string CONFIG_OKYAKUSAMACODE = "CUID";

    /// <summary>
    /// GetTeamKey adds the name of an EditPartyTypes member in capitals, so a member called Abc
    /// gives "TEAM_ABC". Renaming a member therefore moves its presets to a new key. A number that
    /// has no member is added as digits.
    /// </summary>
    public const string PARTY_TEAM_PREFIX = "TEAM_";
    public const string PARTY_TEAM_SUFFIX = "_FORCED";
    public const string VERSUS_ID_KEY = "VERSUS_PLACEMENT_";
    public const string RANKMATCH_ID_KEY = "RANKMATCH_PLACEMENT_";
    /// <summary>
    /// Followed by a slot number from 0 to 5. ResetMultiTowerPlacement stores each slot's own
    /// number under it, so "MULTITW_PLACEMENT_3" gets 3, and saves once after the last slot.
    /// </summary>
    public const string MULTITW_ID_KEY = "MULTITW_PLACEMENT_";

    public const string FRIEND_REQUEST_CACHE = "FRIENDS";
    public const string HOME_LASTACCESS_PLAYER_LV = "lastplv";
    public const string HOME_LASTACCESS_VIP_LV = "lastviplv";
    public const string SPENT_KILN_TABS = "SpentKilnTabs";
    public const string PREFS_KEY_FRIEND_SORT = "FRIENDLIST_SORTTYPE";
    public const string SAVE_UPDATE_TROPHY_LIST_KEY = "gm_sutlist";
    public const string GAMEMANAGER_UPSCALE = "UPSCALE";

    /// <summary>
    /// Five separate texts, so that a number stored under one doesn't overwrite another.
    /// </summary>
    public const string TEAM_ID_KEY = "TeamID";
    public const string MULTI_PLAY_TEAM_ID_KEY = "MultiPlayTeamID";
    public const string ARENA_TEAM_ID_KEY = "ArenaTeamID";
    public const string RANKMATCH_TEAM_ID_KEY = "RankMatchTeamID";
    public const string RAID_TEAM_ID_KEY = "RaidTeamID";

    public const string ROOM_COMMENT_KEY = "MultiPlayRoomComment";
    public const string MULTI_HI_SPEED = "MultiPlayHiSpeed";
    /// <summary>
    /// Distinct from "UseBattleSpeed" further down, which is the key behind Config_UseBattleSpeed.
    /// </summary>
    public const string MULTI_BATTLE_SPEED = "MultiPlayBattleSpeed";
    public const string MULTI_AUTO_ALLOWED = "MultiPlayAutoAllowed";

    /// <summary>
    /// Stored as 1 or 0 and off when missing, whereas the two keys after it count as on when
    /// missing.
    /// </summary>
    public const string USE_ASSETBUNDLES = "UseAssetBundles";
    public const string USE_SERIALIZED_PARAMS = "UseSerializedParams";
    /// <summary>
    /// GameUtility's encryption property spells this text out instead of using the constant, so a
    /// change here has to be made there too.
    /// </summary>
    public const string USE_ENCRYPTION = "UseEncryption";
    /// <summary>
    /// From here to DEBUG_AUTOPLAY the keys back switches that are off when missing. DEBUG_ belongs
    /// to the constants alone; the store has names such as "LocalData".
    /// </summary>
    public const string DEBUG_USE_DEV_SERVER = "UseDevServer";
    public const string DEBUG_USE_AWS_SERVER = "UseAwsServer";
    public const string DEBUG_NEWGAME = "NewGame";
    public const string DEBUG_USE_LOCAL_DATA = "LocalData";
    public const string DEBUG_USE_SERVER_DATA = "ServerData";
    public const string DEBUG_AUTO_MARK = "AutoPlayMark";
    public const string DEBUG_AUTOPLAY = "AutoPlay";
    public const string DEBUG_IS_PLAY_TUTORIAL = "IsPlayTutorial";

    public const string SCENESTARTUP_CLEARCACHE = "CLEARCACHE";
    public const string PLAYERDATA_INVENTORY = "INVENTORY";
    public const string ALTER_PREV_CHECK_HASH = "PREV_CHECK_HASH";

    public const string UNITLIST_UNIT_SORT_MODE = "UnitSortMode";
    public const string UNIT_SORT_FILTER_PREFIX = "UNITLIST";
    public const string FILTER_UNIT = "FilterUnit";
    public const string FILTER_CONCEPT_CARD = "FilterConceptCard";
    public const string FILTER_RUNE = "FilterRune";
    public const string FILTER_ARTIFACT = "FilterArtifact";
    public const string SORT_RUNE = "SortRune";
    public const string EDITOR_SELECT_PLATFORM = "EditorPlatform";

    /// <summary>
    /// The default lives with the switch in GameUtility, not with the key: stamina notices are on
    /// when this is missing, news notices off.
    /// </summary>
    public const string CONFIG_USE_PUSH_STAMINA = "UsePushStamina";
    public const string CONFIG_USE_PUSH_NEWS = "UsePushNews";
    public const string CONFIG_USE_CHAT_STATE = "ChatState";
    /// <summary>
    /// The switch behind this key is called Config_MultiState.
    /// </summary>
    public const string CONFIG_USE_STAMP_STATE = "StampState";
    /// <summary>
    /// Here the stored text itself begins with CONFIG_, unlike the others in this group.
    /// </summary>
    public const string CONFIG_USE_CHARGE_DISP = "CONFIG_CHARGE_DISP";
    /// <summary>
    /// One word away from "AutoPlay" above and the beginning of several keys below. They are
    /// separate entries, so a change to one never carries over to another.
    /// </summary>
    public const string CONFIG_USE_AUTO_PLAY = "UseAutoPlay";
    /// <summary>
    /// The text says "UseAuto" where the constant says USE_AUTOMODE; the same goes for the skill
    /// key and the two Multi versions.
    /// </summary>
    public const string CONFIG_USE_AUTOMODE_TREASURE = "UseAutoTreasure";
    public const string CONFIG_USE_AUTOMODE_DISABLE_SKILL = "UseAutoDisableSkill";
    public const string CONFIG_USE_DIRECTIONCUT = "DirectionCut";
    public const string CONFIG_USE_ZOOMEFFECT = "ZoomEffect";
    public const string CONFIG_USE_AUTO_PLAY_MULTI = "UseAutoPlayMulti";
    public const string CONFIG_USE_AUTOMODE_TREASURE_MULTI = "UseAutoTreasureMulti";
    public const string CONFIG_USE_AUTOMODE_DISABLE_SKILL_MULTI = "UseAutoDisableSkillMulti";
    public const string CONFIG_USE_AUTO_PLAY_RM = "UseAutoPlayRM";
    public const string CONFIG_USE_AUTO_PLAY_VS = "UseAutoPlayVS";
    public const string CONFIG_USE_AUTO_PLAY_DRAFT = "UseAutoPlayDraft";
    public const string LAST_MATCHING_NPC_ID_RM = "LastMatchingNpcIdRM";
    public const string LAST_MATCHING_OPPONENT_VS = "LastMatchingOpponentVS";
    public const string CONFIG_USE_BATTLE_SPEED = "UseBattleSpeed";
    public const string RECOMMENDED_TEAM_SETTING_KEY = "RecommendedTeamSetting";

    public const string UNIT_LEVELUP_EXPITEM_CHECKS = "UnitLevelUpExpItemChecks";
    public const string ARTIFACT_BULK_LEVELUP = "ArtifactBulkLevelUp";
    public const string CONCEPT_CARD_LEVELUP_EXPITEM_CHECKS = "ConceptCardLevelUpExpItemChecks";
    public const string CONCEPT_CARD_LEVELUP_PAGE_CHECKS = "ConceptCardLevelUpPageChecks";
    public const string UNIT_AWAKE_PIECE_CHECKS = "UnitAwakePieceChecks";

    public const string CHAT_TEMPLATE_MESSAGE = "ChatTemplateMessage";
    public const string CHAT_OFFICIAL_MESSAGE_LAST_READ_DATE = "CHAT_OFFICIAL_MESSAGE_LAST_READ_DATE";
    public const string CHALLENGEMISSION_HAS_SHOW_MESSAGE = "CHALLENGEMISSION_HAS_SHOW_MESSAGE";
    public const string AWAKE_VERSION = "AWAKE_VERSION";
    /// <summary>
    /// The spelling EQUIPED is part of the stored text here and in the card and rune keys; a
    /// corrected text would no longer find the saved choice.
    /// </summary>
    public const string ARTIFACT_EXCLUDE_EQUIPED = "ARTIFACT_EXCLUDE_EQUIPED";
    public const string GALLERY_SETTING = "GALLERY_SETTING";
    public const string GALLERY_CONCEPTCARD_SETTING = "GALLERY_CONCEPTCARD_SETTING";
    public const string GALLERY_ARTIFACT_SETTING = "GALLERY_ARTIFACT_SETTING";
    public const string CONCEPTCARD_EXCLUDE_EQUIPED = "CONCEPTCARD_EXCLUDE_EQUIPED";

    public const string ORDEAL_RELEASE_ANIMATION_PLAYED = "ORDEAL_RELEASE_ANIMATION_PLAYED";
    public const string TOWER_RELEASE_ANIMATION_PLAYED = "TOWER_RELEASE_ANIMATION_PLAYED";
    public const string MULTIPLAY_RELEASE_ANIMATION_PLAYED = "MULTIPLAY_RELEASE_ANIMATION_PLAYED";
    public const string EVENTDAILY_RELEASE_ANIMATION_PLAYED = "EVENTDAILY_RELEASE_ANIMATION_PLAYED";
    public const string EVENTCURR_RELEASE_ANIMATION_PLAYED = "EVENTCURR_RELEASE_ANIMATION_PLAYED";
    public const string BABEL_RELEASE_ANIMATION_PLAYED = "BABEL_RELEASE_ANIMATION_PLAYED";
    public const string SACREDSTONE_RELEASE_ANIMATION_PLAYED = "SACREDSTONE_RELEASE_ANIMATION_PLAYED";
    public const string ARCHIVE_RELEASE_ANIMATION_PLAYED = "ARCHIVE_RELEASE_ANIMATION_PLAYED";
    public const string KEYQUEST_RELEASE_ANIMATION_PLAYED = "KEYQUEST_RELEASE_ANIMATION_PLAYED";
    public const string CHARACTERSTORY_RELEASE_ANIMATION_PLAYED = "CHARACTERSTORY_RELEASE_ANIMATION_PLAYED";

    public const string RANKMATCH_SEASON_REWARD_RECEIVE_DATE = "RANKMATCH_SEASON_REWARD_RECEIVE_DATE";
    /// <summary>
    /// The stored text has REWARD in it and the constant doesn't, as with the guild raid key below,
    /// so search for both forms.
    /// </summary>
    public const string RAID_RANKING_RECEIVE_DATE = "RAID_RANKING_REWARD_RECEIVE_DATE";
    public const string GUILDRAID_RANKING_RECEIVE_DATE = "GUILDRAID_RANKING_REWARD_RECEIVE_DATE";
    public const string WORLDRAID_REWARD_RECEIVE_DATE = "WORLDRAID_REWARD_RECEIVE_DATE";

    /// <summary>
    /// Holds a set of UnlockTargets bits as one long number in decimal text. With "1" stored,
    /// marking the target of value 4 gives 1 | 4 = 5, and testing it later gives 5 &amp; 4 = 4, not
    /// zero, so it counts as played. A missing or unreadable text reads as 0, nothing played. The
    /// values of UnlockTargets must stay as they are, or old marks would point at other targets.
    /// Marking doesn't flush to disk.
    /// </summary>
    public const string UNLOCK_LEVEL_ANIMATION_PLAYED = "UNLOCK_LEVEL_ANIMATION_PLAYED";
    public const string UNLOCK_LEVEL_NOTIFIED = "UNLOCK_LEVEL_NOTIFIED";
    public const string WARNED_SHOP_ITEM_TIMEOUT = "WARNED_SHOP_ITEM_TIMEOUT";
    public const string WARNED_EVENTSHOP_ITEM_TIMEOUT = "WARNED_EVENTSHOP_ITEM_TIMEOUT";
    public const string WARNED_LIMITEDSHOP_ITEM_TIMEOUT = "WARNED_LIMITEDSHOP_ITEM_TIMEOUT";
    public const string WARNED_PORTSHOP_ITEM_TIMEOUT = "WARNED_PORTSHOP_ITEM_TIMEOUT";
    public const string JUKEBOX_UNLOCK_BADGE_INFO = "JUKEBOX_UNLOCK_BADGE_INFO";

    public const string RELEASE_STORY_PART_KEY = "RELEASE_STORY_PART_KEY_";
    /// <summary>
    /// Constant and text differ in more than spelling: the text says CHALLANGE_MISSION_ID, without
    /// QUEST.
    /// </summary>
    public const string CONFIRM_TOWER_MISSION_QUEST_ID = "CONFIRM_TOWER_CHALLANGE_MISSION_ID";
    public const string LAST_SELECTED_STORY_QUEST_ID = "LAST_SELECTED_STORY_QUEST_ID";
    public const string BEGINNER_TOP_HAS_VISITED = "BEGINNER_TOP_HAS_VISITED";
    public const string LAST_BEGINNER_NOTIFIED_DATE = "LAST_BEGINNER_NOTIFIED_DATE";

    /// <summary>
    /// PREFS_KEY_ is a prefix of the constants and isn't stored; on disk this is
    /// "GUILD_MEMBER_SORTTYPE".
    /// </summary>
    public const string PREFS_KEY_GUILD_MEMBER_SORT = "GUILD_MEMBER_SORTTYPE";
    public const string PREFS_KEY_USE_DLC = "USE_DLC";
    public const string PREFS_KEY_TUTORIAL_CLEARED = "TUTORIAL_CLEARED";

    /// <summary>
    /// The ending CACHE is missing from the stored texts as well, here and in the two DRAGOON keys
    /// at the end.
    /// </summary>
    public const string PREFS_KEY_GENESIS_DIFF_OPEN_QUEST_CACHE = "GENESIS_DIFF_OPEN_QUEST";
    public const string PREFS_KEY_GENESIS_BOSS_OPEN_QUEST_CACHE = "GENESIS_BOSS_OPEN_QUEST";
    public const string PREFS_KEY_GENESIS_SKIP_OPEN_QUEST_CACHE = "GENESIS_SKIP_OPEN_QUEST";
    public const string PREFS_KEY_ADVANCE_DIFF_OPEN_QUEST_CACHE = "ADVANCE_DIFF_OPEN_QUEST";
    public const string PREFS_KEY_ADVANCE_BOSS_OPEN_QUEST_CACHE = "ADVANCE_BOSS_OPEN_QUEST";
    public const string PREFS_KEY_ADVANCE_SKIP_OPEN_QUEST_CACHE = "ADVANCE_SKIP_OPEN_QUEST";

    public const string PREFS_GVG_PERIOD = "GVG_PERIOD";
    public const string PREFS_GVG_PERIOD_LEAGUE = "GVG_PERIOD_LEAGUE";
    public const string PREFS_KEY_EXPIRE_ITEM = "EXPIRE_ITEM";
    /// <summary>
    /// Constant and text are the same here. The switch that uses it is on when the key is missing.
    /// </summary>
    public const string IS_ENABLE_SHOW_SIZE_BEFORE_DOWNLOADING = "IS_ENABLE_SHOW_SIZE_BEFORE_DOWNLOADING";
    public const string PREFS_KEY_GET_UNIT_QUESTS_POPUP_CACHE = "GET_UNIT_QUESTS_POPUP";
    public const string PREFS_KEY_LAST_SELECT_HOME_UNIT = "LAST_SELECT_HOME_UNIT";
    public const string RUNE_EXCLUDE_EQUIPED = "RUNE_EXCLUDE_EQUIPED";

    public const string PREFS_KEY_WORLD_RAID_NOTICE = "WORLD_RAID_NOTICE";
    public const string PREFS_KEY_WORLD_RAID_LOG_ID = "WORLD_RAID_LOG_ID";
    public const string PREFS_KEY_ADVENTURE_NEW_FLAG = "ADVENTURE_NEW_FLAG";
    public const string PREFS_KEY_ADVENTURE_NOTIFICATION_LIST = "ADVENTURE_NOTIFICATION_LIST";
    public const string PREFS_KEY_ADVENTURE_REMINDS = "ADVENTURE_REMINDS";
    public const string PREFS_KEY_REMINDERS = "REMINDERS";
    public const string PREFS_KEY_BOND_GROUP_BADGE = "BOND_GROUP_BADGE";
    /// <summary>
    /// Stored with GROUP in the name, while the next key is stored without it; the constants don't
    /// show the difference.
    /// </summary>
    public const string PREFS_KEY_BOND_FILTER_UNIT = "BOND_GROUP_FILTER_UNIT";
    public const string PREFS_KEY_BOND_FILTER_CAN_LVUP = "BOND_FILTER_CAN_LVUP";
    public const string PREFS_KEY_BOND_OPEN_INFORM = "BOND_OPEN_INFORM";
    public const string PREFS_KEY_BOND_CHECK_ITEM = "BOND_CHECK_ITEM";

    /// <summary>
    /// The first four bookmark keys are stored in mixed case and the fifth in capitals; keep the
    /// case when adding code that spells them out.
    /// </summary>
    public const string PREFS_KEY_BOOKMARK_BULK_NUM = "BookmarkBulkNum";
    public const string PREFS_KEY_BOOKMARK_CHECK_FILTER = "BookmarkCheckFilter";
    public const string PREFS_KEY_BOOKMARK_FILTER_UNIT = "BookmarkFilterUnit";
    public const string PREFS_KEY_BOOKMARK_FILTER_ELEMENT = "BookmarkFilterElement";
    public const string PREFS_KEY_BOOKMARK_AP_CHECK = "BOOKMARK_AP_CHECK";

    public const string PREFS_KEY_GUILD_TRAINING_INIT_BADGE = "GUILD_TRAINING_INIT_BADGE";
    public const string PREFS_KEY_GUILD_TRAINING_MAX_CHECK = "GUILD_TRAINING_MAX_CHECK";
    /// <summary>
    /// ENEGRY stands in both the constant and the text. The constant can be renamed freely, the
    /// text can't without losing the stored value.
    /// </summary>
    public const string PREFS_KEY_PUSH_GUILD_TRAINING_ENEGRY = "PUSH_GUILD_TRAINING_ENEGRY";
    public const string PREFS_KEY_NAVI_VOICE_OPTION = "NAVI_VOICE_OPTION";
    public const string CONFIG_USE_FIRST_VIEW_RM = "FirstViewRM";
    /// <summary>
    /// The same holds for SELECED here.
    /// </summary>
    public const string RANKMATCH_SELECED_ONLY = "RANKMATCH_SELECED_ONLY";
    public const string PREFS_KEY_DRAGOON_DIFF_OPEN_QUEST_CACHE = "DRAGOON_DIFF_OPEN_QUEST";
    public const string PREFS_KEY_DRAGOON_SKIP_OPEN_QUEST_CACHE = "DRAGOON_SKIP_OPEN_QUEST";
}
