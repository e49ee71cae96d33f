namespace VIDA;

// Sections of the server's answers. What belongs to the player goes there.
public partial class GameManager
{
    public delegate void PlayerLvChangeEvent();

    /// <summary>The player rose during play; the first record after the start doesn't count.</summary>
    public PlayerLvChangeEvent? OnPlayerLvChange;

    public void Deserialize(Json_PlayerData json) => NotingLevel(() => mPlayer.Deserialize(json));

    public void Deserialize(Json_TrophyPlayerData json) => NotingLevel(() => mPlayer.Deserialize(json));

    public void Deserialize(Json_BundlePlayerData json) => mPlayer.Deserialize(json);

    public bool Deserialize(Json_Trophy[]? json, bool resendData) => mPlayer.Deserialize(json, resendData);

    public void Deserialize(Json_Unit[]? json) => mPlayer.Deserialize(json);

    public void Deserialize(Json_Item[]? json) => mPlayer.Deserialize(json);

    public void Deserialize(Json_Artifact[]? json, bool differenceUpdate = false) => mPlayer.Deserialize(json, differenceUpdate);

    public void Deserialize(JSON_ConceptCard[]? json, bool is_data_override = true) => mPlayer.Deserialize(json, is_data_override);

    public void Deserialize(JSON_ConceptCardMaterial[]? json, bool is_data_override = true) => mPlayer.Deserialize(json, is_data_override);

    public void Deserialize(string[]? skin_concept_cards) => mPlayer.Deserialize(skin_concept_cards);

    public void Deserialize(Json_Skin[]? json) => mPlayer.Deserialize(json);

    public void Deserialize(Json_Party[]? json) => mPlayer.Deserialize(json);

    public bool Deserialize(Json_Mail[]? json) => mPlayer.Deserialize(json);

    public void Deserialize(Json_Friend[]? json) => mPlayer.Deserialize(json);

    public void Deserialize(Json_Friend[]? json, FriendStates state) => mPlayer.Deserialize(json, state);

    public void Deserialize(Json_Support[]? json) => mPlayer.Deserialize(json);

    public void Deserialize(Json_MultiFuids[]? json) => mPlayer.Deserialize(json);

    public void Deserialize(FriendPresentWishList.Json[]? json) => mPlayer.Deserialize(json);

    public void Deserialize(FriendPresentReceiveList.Json[]? json) => mPlayer.Deserialize(json);

    public void Deserialize(JSON_PlayerGuild? json) => mPlayer.Deserialize(json);

    public void Deserialize(JSON_Guild? json) => mPlayer.Deserialize(json);

    public void Deserialize(Json_Notify? json)
    {
        if (json != null) mPlayer.Deserialize(json);
    }

    public void Deserialize(Json_Notify_Monthly? json)
    {
        if (json != null) mPlayer.Deserialize(json);
    }

    public void Deserialize(Json_Versus? json)
    {
        if (json != null) mPlayer.Deserialize(json);
    }

    public void Deserialize(ReqGetRune.Response? json, bool is_data_override = true)
    {
        if (json != null) mPlayer.Deserialize(json, is_data_override);
    }

    public void Deserialize(Json_RuneEnforceGaugeData[]? json)
    {
        if (json != null) mPlayer.Deserialize(json);
    }

    public void Deserialize(Json_RuneData[]? json, bool is_data_override = true)
    {
        if (json != null) mPlayer.Deserialize(json, is_data_override);
    }

    public void Deserialize(ReqRuneStorageAdd.Response? json)
    {
        if (json != null) mPlayer.Deserialize(json);
    }

    public void Deserialize(ReqRuneFavorite.Response? json, bool is_data_override = true)
    {
        if (json != null) mPlayer.Deserialize(json);
    }

    private void NotingLevel(Action apply)
    {
        int before = mPlayer.Lv;
        apply();
        if (before != 0 && before != mPlayer.Lv) OnPlayerLvChange?.Invoke();
    }
}
