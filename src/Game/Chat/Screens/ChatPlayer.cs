using System.Globalization;

namespace VIDA;

public class JSON_ChatPlayerData
{
    public string name;
    public int exp;
    public long lastlogin;
    public byte is_friend;
    public byte is_favorite;
    public string fuid;
    public Json_Unit? unit;
    public string award;
}

/// <summary>What anybody may know of a player.</summary>
public class ChatPlayerData
{
    public string name;
    public int exp;
    public UnitData? unit;
    public long lastlogin;
    public byte is_friend;
    public byte is_favorite;
    public string fuid;
    public int lv;
    public string award;

    public bool IsFriend => is_friend != 0;
    public bool IsFavorite => is_favorite != 0;

    public void Deserialize(JSON_ChatPlayerData? json)
    {
        if (json is null) return;
        name = json.name;
        exp = json.exp;
        lastlogin = json.lastlogin;
        fuid = json.fuid;
        is_friend = json.is_friend;
        is_favorite = json.is_favorite;
        award = json.award;
        (lv, unit) = (PlayerData.CalcLevelFromExp(exp), FriendData.UnitOf(json.unit));
    }

    public FriendData ToFriendData() => new()
    {
        FUID = fuid, PlayerName = name, PlayerLevel = lv, LastLogin = lastlogin, SelectAward = award, IsFavorite = IsFavorite,
        Unit = unit, UnitID = unit?.UnitID!, UnitLevel = unit?.Lv ?? 0, UnitRarity = unit?.Rarity ?? 0,
    };
}

/// <summary>Asks about the player in the variable "SelectUserID".</summary>
[NodeType("System/ReqChat/ReqChatUserDetail")]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
public class FlowNode_ReqChatUserDetail : RequestNode<JSON_ChatPlayerData>
{
    public ChatPlayerWindow? window;
    public FriendDetailWindow? detail;

    protected override WebAPI Ask() => new ReqChatUserProfile(FlowNode_Variable.Get("SelectUserID"), ResponseCallback);

    protected override void Take(JSON_ChatPlayerData body)
    {
        var profile = new ChatPlayerData();
        profile.Deserialize(body);
        if (!profile.IsFriend) Player.Friends.RemoveAll(friend => friend.FUID == profile.fuid); // whoever has parted can be asked again
        window.OrNull()?.Player = profile;
        detail.OrNull()?.SetChatPlayerData(profile);
    }

    protected override Action On(Network.EErrCode code) => Refuse;
}

/// <summary>The small form of a profile, without the units that the player lends.</summary>
[Pin(PIN_IN_REFRESH, "Refresh", PinTypes.Input)]
[Pin(PIN_IN_BLOCK, "Add Block", PinTypes.Input)]
[Pin(PIN_IN_UNBLOCK, "Remove Block", PinTypes.Input)]
[Pin(PIN_OUT_BLOCK, "Output Add Block", PinTypes.Output)]
[Pin(PIN_OUT_UNBLOCK, "Output Remove Block", PinTypes.Output)]
public class ChatPlayerWindow : Screen
{
    public const int PIN_IN_REFRESH = 0, PIN_IN_BLOCK = 1, PIN_IN_UNBLOCK = 2, PIN_OUT_BLOCK = 10, PIN_OUT_UNBLOCK = 11;

    public Label? UserName, UserLv, LastLogin;
    public GameObject? Add, Remove, FriendAdd, FriendRemove, Award;

    public new ChatPlayerData? Player { get; set; }

    public override void Activated(int pinID)
    {
        if (pinID is PIN_IN_BLOCK or PIN_IN_UNBLOCK) Fire(pinID == PIN_IN_BLOCK ? PIN_OUT_BLOCK : PIN_OUT_UNBLOCK);
        else if (pinID == PIN_IN_REFRESH && Player is { } profile) Show(profile);
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(Award, false);

    private void Show(ChatPlayerData profile)
    {
        GlobalVars.SelectedFriendID = profile.fuid;
        UserName.OrNull()?.Text = profile.name;
        UserLv.OrNull()?.Text = profile.lv.ToString(CultureInfo.InvariantCulture);
        LastLogin.OrNull()?.Text = GameParameter.Ago(GameUtility.UnixtimeToLocalTime(profile.lastlogin));
        bool isBlocked = FlowNode_Variable.Get("IsBlackList")?.Contains('1') == true;
        GameUtility.SetGameObjectActive(Add, !isBlocked);
        GameUtility.SetGameObjectActive(Remove, isBlocked);
        GameUtility.SetGameObjectActive(FriendAdd, !profile.IsFriend);
        GameUtility.SetGameObjectActive(FriendRemove, profile.IsFriend);
        FriendRemove.OrNull()?.Get<Button>()?.Interactable = !profile.IsFavorite;
        if (profile.unit is not null) DataSource.Bind(GameObject, profile.unit);
        DataSource.Bind(GameObject, profile);
        GameUtility.SetGameObjectActive(Award, true);
        GameParameter.UpdateAll(GameObject);
    }
}
