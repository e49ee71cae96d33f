/*
 * Holds what the server tells about another player, along with the unit that player lends.
 * Deserialize fills it and may run again on the same object, where a missing guild or unit leaves
 * the earlier one in place. State comes from the same answer and decides the price in GetCost.
 */
namespace VIDA;

/// <summary>Another player whom this one knows, has found or has met.</summary>
public partial class FriendData
{
    public UnitData? Unit;
    public FriendStates State;
    public string UID;

    /// <summary>What players type to find each other.</summary>
    public string FUID;
    public string PlayerName;
    public int PlayerLevel;
    public long LastLogin;
    public string CreatedAt;
    public bool IsFavorite;
    public string UnitID;
    public int UnitLevel;
    public int UnitRarity;
    public string SelectAward;
    public string Wish;
    public string WishStatus;
    public bool MultiPush;
    public string MultiComment;
    public ViewGuildData? ViewGuild;

    /// <summary>
    /// Looked up in the master data by UnitID, so it works without Unit; an empty or unknown id
    /// gives None.
    /// </summary>
    public EElement UnitElement => string.IsNullOrEmpty(UnitID) ? EElement.None : GameManager.Instance.FindUnitParam(UnitID)?.element ?? EElement.None;

    public bool IsFriend() => State == FriendStates.Friend;

    /// <summary>The gold that borrowing the unit costs. Strangers ask twice as much.</summary>
    public int GetCost() => Unit is null ? 0 : Unit.Lv * GameManager.Instance.MasterParam.FixParam.SupportCost * (IsFriend() ? 1 : 2);

    public void Deserialize(Json_Friend? json)
    {
        // Thrown before any field is touched, so the old data survives.
        if (json is null) throw new InvalidJSONException();
        UID = json.uid;
        FUID = json.fuid;
        PlayerName = json.name;
        PlayerLevel = json.lv;
        LastLogin = json.lastlogin;
        CreatedAt = json.created_at;
        SelectAward = json.award;
        Wish = json.wish;
        WishStatus = json.status;
        MultiComment = json.multi_comment;
        (IsFavorite, MultiPush) = (json.is_favorite != 0, json.is_multi_push == 1);
        ViewGuild = ViewGuildData.From(json.guild) ?? ViewGuild;
        // The four are set together or not at all, so id, level and rarity keep describing the
        // same Unit.
        if (json.unit is { } unit) (UnitID, UnitLevel, UnitRarity, Unit) = (unit.iname, unit.lv, unit.rare, UnitOf(unit));
        State = json.type switch
        {
            "friend" => FriendStates.Friend,
            "follow" => FriendStates.Follow,
            "follower" => FriendStates.Follwer,
            _ => FriendStates.None,
        };
    }

    /// <summary>The unit that somebody shows, if there is one.</summary>
    public static UnitData? UnitOf(Json_Unit? json)
    {
        if (json is null) return null;
        var unit = new UnitData();
        unit.Deserialize(json);
        return unit;
    }
}
