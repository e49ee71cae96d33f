using static VIDA.Network;
using static VIDA.PlayerPrefsUtility;

namespace VIDA;

/// <summary>How a match ended, as this game saw it.</summary>
public class ReqVersusEnd : WebAPI
{
    /// <param name="battle">None for a match that is given up before it was shown.</param>
    /// <param name="progress">What the missions have to tell, as members.</param>
    public ReqVersusEnd(long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, params string[] progress)
        : this(ReqVersus.PathOf(GlobalVars.SelectedMultiPlayVersusType, "end"), VERSUS_ID_KEY, btlid, result, battle, response, progress)
    {
    }

    /// <param name="places">Under which preferences the party's places are kept.</param>
    /// <param name="isWithPlayer">Whether to tell whom the match was against, and in which room.</param>
    protected ReqVersusEnd(
        string path, string places, long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, string[] progress, bool isWithPlayer = true)
    {
        var player = GameManager.Instance.Player;
        int slots = player.FindPartyOfType(places == RANKMATCH_ID_KEY ? PlayerPartyTypes.RankMatch : PlayerPartyTypes.Versus).MAX_UNIT;
        string told = Members(
            ("result", result.ToString().ToLowerInvariant()), ("token", isWithPlayer ? GlobalVars.SelectedMultiPlayRoomName ?? "" : null),
            ("turn", $"{battle?.VersusTurnCount ?? 0}"), ("atk", $"{battle?.TotalDamages ?? 0}"), ("dmg", $"{battle?.TotalDamagesTaken ?? 0}"),
            ("heal", $"{battle?.TotalHeal ?? 0}"), ("beatcnt", battle?.GetDeadCount(EUnitSide.Enemy) ?? 0),
            ("myhp", battle?.GetFinishHp(EUnitSide.Player)), ("enhp", battle?.GetFinishHp(EUnitSide.Enemy)),
            ("place", battle is null ? null : Enumerable.Range(0, slots).Select(slot => player.GetVersusPlacement(places + slot))));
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
    : ReqVersusEnd("vs/com/end", VERSUS_ID_KEY, btlid, result, battle, response, progress, isWithPlayer: false);

/// <summary>The same for a match that counts for the ranks.</summary>
public class ReqRankMatchEnd(long btlid, BtlResultTypes result, BattleCore? battle, ResponseCallback response, params string[] progress)
    : ReqVersusEnd("vs/rankmatch/end", RANKMATCH_ID_KEY, btlid, result, battle, response, progress);
