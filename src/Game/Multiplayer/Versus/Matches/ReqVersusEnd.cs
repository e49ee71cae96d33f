using static VIDA.Network;

namespace VIDA;

/// <summary>How a match ended, as this game saw it.</summary>
public class ReqVersusEnd : WebAPI
{
    /// <param name="battle">None for a match that is given up before it was shown.</param>
    /// <param name="progress">What the missions have to tell, as members.</param>
    public ReqVersusEnd(long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, params string[] progress)
        : this(ReqVersus.PathOf(GlobalVars.SelectedMultiPlayVersusType, "end"), isRanked: false, btlid, result, battle, response, progress)
    {
    }

    /// <param name="isWithPlayer">Whether to tell whom the match was against, and in which room.</param>
    protected ReqVersusEnd(
        string path, bool isRanked, long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, string[] progress, bool isWithPlayer = true)
    {
        int slots = GameManager.Instance.Player.FindPartyOfType(isRanked ? PlayerPartyTypes.RankMatch : PlayerPartyTypes.Versus).MAX_UNIT;
        string told = Members(
            ("result", result.ToString().ToLowerInvariant()), ("token", isWithPlayer ? GlobalVars.SelectedMultiPlayRoomName ?? "" : null),
            ("turn", $"{battle?.VersusTurnCount ?? 0}"), ("atk", $"{battle?.TotalDamages ?? 0}"), ("dmg", $"{battle?.TotalDamagesTaken ?? 0}"),
            ("heal", $"{battle?.TotalHeal ?? 0}"), ("beatcnt", battle?.GetDeadCount(EUnitSide.Enemy) ?? 0),
            ("myhp", battle?.GetFinishHp(EUnitSide.Player)), ("enhp", battle?.GetFinishHp(EUnitSide.Enemy)),
            ("place", battle is null ? null : Enumerable.Range(0, slots).Select(slot => PhotonPlayerData.PlaceOf(slot, isRanked))));
        var opponent = battle is null ? null : Opponent?.data;
        (name, callback) = (path, response);
        body = GetRequestString(Members([
            ("btlid", btlid), Ready($"\"btlendparam\":{{{told}}}"),
            ("uid", isWithPlayer ? opponent?.UID ?? "" : null), ("fuid", isWithPlayer ? opponent?.FUID ?? "" : null), .. progress.Select(Ready)]));
    }

    /// <summary>Whom this player fights, as long as the room knows.</summary>
    internal static PhotonPlayerParameter? Opponent =>
        PhotonManager.GetInstanceIfInitialized() is { } room && room.GetSelfPlayerParameter() is { } self
            ? room.StartedPlayers.Find(other => other.data.seat != self.data.seat)
            : null;
}

/// <summary>The same for a match against the machine.</summary>
public class ReqVersusCpuEnd(long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, params string[] progress)
    : ReqVersusEnd("vs/com/end", isRanked: false, btlid, result, battle, response, progress, isWithPlayer: false);

/// <summary>The same for a match that counts for the ranks.</summary>
public class ReqRankMatchEnd(long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, params string[] progress)
    : ReqVersusEnd("vs/rankmatch/end", isRanked: true, btlid, result, battle, response, progress);
