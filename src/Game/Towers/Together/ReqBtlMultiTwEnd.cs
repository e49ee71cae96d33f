using Jx;

namespace VIDA;

/// <summary>Tells the server how a battle in the common tower ended. One that is given up later has no more to tell.</summary>
public class ReqBtlMultiTwEnd : WebAPI
{
    /// <param name="missions">Progress that is written as members already, like <paramref name="bingo"/>.</param>
    public ReqBtlMultiTwEnd(
        long btlid, BtlResultTypes result, Network.ResponseCallback response, BattleCore? battle = null, IEnumerable<string>? others = null, string? missions = null, string? bingo = null)
    {
        string end = $"{KeyValueToString("time", 0)},{KeyValueToString("result", result == BtlResultTypes.Draw ? "draw" : ConvBtlResultTypesToStatus(result))}," +
            KeyValueToString("token", JsonEscape.Escape(GlobalVars.SelectedMultiPlayRoomName ?? ""));
        if (battle is not null)
        {
            end += $",\"myhp\":[{string.Join(',', battle.Player.Select(static unit => unit.CurrentStatus.param.hp))}]" +
                $",\"myUnit\":[{string.Join(',', battle.GetPlayerName().Select(static name => $"\"{JsonEscape.Escape(name)}\""))}]";
        }
        string?[] members =
        [
            KeyValueToString("btlid", btlid), $"\"btlendparam\":{{{end}}}",
            others is null ? null : $"\"fuids\":[{string.Join(", ", others.Where(static id => id.Length > 0).Select(static id => $"\"{id}\""))}]", missions, bingo,
        ];
        (name, callback) = ("btl/multi/tower/end", response);
        body = GetRequestString(string.Join(',', members.Where(static member => !string.IsNullOrEmpty(member))));
    }
}
