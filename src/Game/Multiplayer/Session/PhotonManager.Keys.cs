/*
 * Names the entries of three separate property sets: RP_ keys belong to the room, PP_ keys to a
 * member, and ECK_ keys to the content of a raised message. The strings travel between games, so a
 * game with a changed one no longer finds what the others wrote.
 */
namespace VIDA;

// What all games in a room call its properties, those of its players and the parts of a message.
public partial class PhotonManager
{
    /// <summary>
    /// The value under this key is the byte array from Object2Binary, and IsOutdated compares those
    /// bytes.
    /// </summary>
    public const string RP_KEY_ROOM_DATA = "json";
    public const string RP_KEY_TOKEN = "token";
    public const string RP_KEY_START_ROOM = "start";
    public const string RP_KEY_START_BATTLE = "battle";
    public const string RP_KEY_START_DRAFT = "draft";
    public const string RP_KEY_BATTLE_VERSION = "btlver";
    public const string RP_KEY_LOBBY_TYPE = "lobby";
    public const string RP_KEY_MATCH_KEY = "matchKey";
    public const string RP_KEY_IS_LOCK = "lock";
    public const string RP_KEY_MT_FLOOR = "floor";
    public const string RP_KEY_BLOCK_LIST = "blockList";
    public const string RP_KEY_UID = "uid";
    public const string RP_KEY_LAST_FOUGHT_UID = "luid";
    public const string RP_KEY_AUDIENCE = "Audience";
    public const string RP_KEY_AUDIENCE_MAX = "AudienceMax";
    public const string RP_KEY_PLAYER_LEVEL = "plv";
    public const string RP_KEY_RANKMATCH_SCORE = "rmScore";
    public const string RP_KEY_RANKMATCH_CLASS = "rmClass";
    public const string RP_KEY_LOGGER = "logger";
    public const string RP_KEY_STARTING_PLAYER = "started";
    public const string RP_KEY_CONTINUES = "continues";

    public const string PP_KEY_PLAYER_DATA = "data";
    /// <summary>
    /// The same text as RP_KEY_START_ROOM, without a clash, since members and the room have
    /// separate sets.
    /// </summary>
    public const string PP_KEY_START_BATTLE = "start";
    public const string PP_KEY_RESUME_ID = "resumeID";
    public const string PLAYER_LOGGER_KEY = "Logger";

    public const string ECK_MESSAGE_BINARY = "bm";
    public const string ECK_SEQUENCE_ID = "sq";
}
