using static VIDA.Network;

namespace VIDA;

/// <summary>What all answers to a unit's growth have in common.</summary>
public static class GrowthAnswer
{
    /// <summary>Applies an answer and takes its request from the queue.</summary>
    /// <returns>Whether it went well. If not, the player has been told.</returns>
    public static bool Apply(WWWResult www) => Answer.Take<Json_PlayerDataAll>(www, Apply) is not null;

    public static void Apply(Json_PlayerDataAll body)
    {
        var hub = GameManager.Instance;
        var rental = hub.Player.GetRentalUnit();
        int favour = rental?.RentalFavoritePoint ?? 0;
        if (body.player != null) hub.Deserialize(body.player);
        if (body.items != null) hub.Deserialize(body.items);
        if (body.units != null) hub.Deserialize(body.units);
        if (body.party_decks != null) hub.Player.Deserialize(body.party_decks);
        if (body.invalid_units != null) hub.Player.Deserialize(body.invalid_units);
        if (body.hot_deals != null) hub.Deserialize(body.hot_deals, is_refresh: false);
        if (hub.Player.GetRentalUnit() is { } now && now.RentalFavoritePoint != favour)
            UnitRentalParam.SendNotificationIsNeed(now.UnitID!, favour, now.RentalFavoritePoint);
        RefreshPurse();
        RefreshBadges();
    }

    /// <summary>Drops a request that was refused for one of these reasons, without a word.</summary>
    public static bool Swallow(params ReadOnlySpan<EErrCode> codes)
    {
        if (!IsError || !codes.Contains(ErrCode)) return false;
        FlowNode_Network.Forget();
        return true;
    }

    public static void RefreshPurse()
    {
        GlobalEvent.Invoke("REFRESH_GOLD_STATUS", null);
        GlobalEvent.Invoke("REFRESH_COIN_STATUS", null);
    }

    public static void RefreshBadges() => GameManager.Instance.RequestUpdateBadges(
        GameManager.BadgeTypes.Unit | GameManager.BadgeTypes.UnitUnlock | GameManager.BadgeTypes.DailyMission | GameManager.BadgeTypes.ItemEquipment);
}
