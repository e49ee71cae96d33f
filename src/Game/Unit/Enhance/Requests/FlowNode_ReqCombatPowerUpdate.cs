/*
 * Recomputes the player's total combat power and, only when a request is due, sends the total and
 * the figures of six elements along with trophy and bingo progress. OnActivate starts the trophy
 * sync; OnSuccess ends it and then clears the flag that made the request due. Meanwhile a
 * coroutine that waits for the network is registered with the hub as an important job.
 */
using System.Collections;
using static VIDA.ReqCombatPowerUpdate;

namespace VIDA;

/// <summary>Tells the server how strong the crew is, with the missions that ask for it. Without news it is silent, and fires nothing.</summary>
[NodeType("CombatPower/Req/Update")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 101)]
[PackedAnswer<ReqCombatPowerUpdate.Response>]
public partial class FlowNode_ReqCombatPowerUpdate : FlowNode_QuestService
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101;

    public override void OnActivate(int pinID)
    {
        if (pinID != PIN_IN_REQUEST || Enabled) return;
        // Refreshed first, so that the check below and the values sent speak of the present
        // totals.
        Player.UpdateTotalCombatPower();
        if (!Player.IsNeedToCombatPowerRequest) return;
        // Trophies are updated before the sync starts, so that the strings it hands out can
        // include this progress.
        Player.UpdateCombatPowerTrophy();
        Hub.ServerSyncTrophyExecStart(out string trophies, out string bingo);
        Hub.RegisterImportantJob(StartTask(BeforeDestroyRequest()));
        var power = Player.combatPowerData;
        SendPacked(new ReqCombatPowerUpdate(new()
        {
            combat_powers =
            [
                CreateValue(power.TotalCombatPower, EElement.None), CreateValue(power.TotalFireCombatPower, EElement.Fire),
                CreateValue(power.TotalWaterCombatPower, EElement.Water), CreateValue(power.TotalThunderCombatPower, EElement.Thunder),
                CreateValue(power.TotalWindCombatPower, EElement.Wind), CreateValue(power.TotalShineCombatPower, EElement.Shine),
                CreateValue(power.TotalDarkCombatPower, EElement.Dark),
            ],
            trophyProgs = trophies,
            bingoProgs = bingo,
        }, ResponseCallback, serializeCompressMethod));
    }

    public override void OnSuccess(WWWResult www) => Take(ReadBody<ReqCombatPowerUpdate.Response>(www), PIN_OUT_SUCCESS, body =>
    {
        Hub.Deserialize(body.hot_deals);
        Hub.ServerSyncTrophyExecEnd(www);
        Player.ClearTotalCombatPowerRequestFlag();
    });

    /// <summary>The room may only go once the server has been told.</summary>
    private static IEnumerator BeforeDestroyRequest()
    {
        while (Network.IsConnecting) yield return null;
        // One more frame passes after the connection goes idle before the job ends.
        yield return null;
    }
}
