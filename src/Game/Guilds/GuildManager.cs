namespace VIDA;

/// <summary>Holds, while the player is in the guild's room, what the server told beside the guild itself.</summary>
[Pin(PIN_INIT, "初期化", PinTypes.Input, 10)]
[Pin(PIN_HIDE_CHAT, "チャットボタン非表示", PinTypes.Input, 20)]
[Pin(PIN_LOBBY, "ロビー生成", PinTypes.Output, 1010)]
[Pin(PIN_FOUND_OR_JOIN, "設立or加入", PinTypes.Output, 1020)]
public partial class GuildManager : GuildScreen<GuildManager>
{
    public const int PIN_INIT = 10, PIN_HIDE_CHAT = 20, PIN_LOBBY = 1010, PIN_FOUND_OR_JOIN = 1020;
    public const int INTERVAL_CHECK_GUILD_INVITE = 1800;

    /// <summary>The global event that leads to the town.</summary>
    public const string HOME = "MENU_HOME";

    public enum GuildAttendStatus { UNATTENDED, ATTENDED, CAN_NOT_ATTENDED }

    public enum GvGEntry { NONE, JOIN, CANCEL }

    public enum GvGEntryStatus { RESTTIME = -2, MATCHINGPROCESS = -1, NOT_MATCHING = 0, MATCHING_OK = 1 }

    public static long LastCheckGuildInviteTime { get; set; } = -1;

    /// <summary>How many applications the player was told of.</summary>
    public static int NotifyEntryRequestCount { get; set; }

    public static GvGEntryStatus EntryStatus => GvGManager.GvGGroupId is >= -2 and <= 0 ? (GvGEntryStatus)GvGManager.GvGGroupId : GvGEntryStatus.MATCHING_OK;

    public GuildMemberData[] EntryRequests { get; private set; } = [];
    public int AppearsGuildRaidPeriodId { get; set; }
    public GuildAttendStatus AttendStatus { get; set; }

    /// <summary>The league whose rewards were asked for.</summary>
    public static GvGLeagueParam? SelectLeagueParam { get; set; }

    /// <summary>The player was made master because the last one stayed away.</summary>
    public bool IsMasterChange { get; private set; }

    /// <summary>Something waits at the training ground.</summary>
    public bool IsTrainingStatus { get; private set; }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INIT) Init();
        else if (pinID == PIN_HIDE_CHAT) ChatWindow.Current?.SetActiveOpenCloseButton(false);
    }

    public void Init() => Fire(Player.IsGuildAssign ? PIN_LOBBY : PIN_FOUND_OR_JOIN);

    public void SetEntryRequest(JSON_GuildMember[]? json) => NotifyEntryRequestCount = (EntryRequests = GuildMemberData.From(json)).Length;

    public void SetGuildRaidPeriod(int id) => AppearsGuildRaidPeriodId = id;

    public void SetGuildAttendStatus(int status) => AttendStatus = (GuildAttendStatus)status;

    public void SetupDelegationType(bool delegated) => IsMasterChange = delegated;

    public void SetupTrainingStatus(bool waits) => IsTrainingStatus = waits;

    /// <summary>Whether it is time to ask for applications again; a yes counts as having asked.</summary>
    public static bool IsNeedGuildInviteRequest(long now)
    {
        if (Player.PlayerGuild is not { IsJoined: true, IsLeading: true }) return false;
        if (LastCheckGuildInviteTime >= 0 && now < LastCheckGuildInviteTime + INTERVAL_CHECK_GUILD_INVITE) return false;
        LastCheckGuildInviteTime = now;
        return true;
    }

    /// <summary>Shows an emblem. A guild that is bound at the root has the last word.</summary>
    public static void GetEmblem(GameObject? picture, string? name, GameObject? root)
    {
        if (picture && root) ShowEmblem(picture!.Get<Image>(), DataSource.FindDataOfClass<ViewGuildData>(root!, null)?.award_id ?? name);
    }

    public static void ShowEmblem(Image? image, string? name)
    {
        if (!image) return;
        if (string.IsNullOrEmpty(name)) image!.Enabled = false;
        else if (AssetManager.Load<SpriteSheet>(GuildData.EMBLEM_SHEET).OrNull() is { } sheet) (image!.Sprite, image.Enabled) = (sheet.GetSprite(name), true);
    }

    /// <summary>The same in a plain picture.</summary>
    public static void ShowEmblem(RawImage? picture, string name)
    {
        if (picture && AssetManager.Load<SpriteSheet>(GuildData.EMBLEM_SHEET).OrNull()?.GetSprite(name) is { } emblem) picture!.Texture = emblem.Texture;
    }
}
