/*
 * Recalculates the crew's combat power and sends it, together with trophy and bingo progress, if
 * the Player says a request is due. Ask opens the trophy sync and Read closes it, so the two calls
 * belong together. Take applies the hot deals and clears the request flag.
 */
using System.Collections;
using static VIDA.ReqCombatPowerUpdate;
using static Vrn.Network.Encoding.EncodingTypes;

namespace VIDA;

/// <summary>Tells the server how strong the crew is, with the missions that ask for it. Without news it is silent, and fires nothing.</summary>
[NodeType("CombatPower/Req/Update")]
[Pin(PIN_IN_REQUEST, "Request", PinTypes.Input)]
[Pin(PIN_OUT_SUCCESS, "Success", PinTypes.Output, 101)]
[PackedAnswer<ReqCombatPowerUpdate.Response>]
public partial class FlowNode_ReqCombatPowerUpdate : FlowNode_QuestService<ReqCombatPowerUpdate.Response>
{
    public const int PIN_IN_REQUEST = 1, PIN_OUT_SUCCESS = 101;

    protected override (int Input, int Output) Way => (PIN_IN_REQUEST, PIN_OUT_SUCCESS);

    protected override WebAPI? Ask()
    {
        // Must come first, since the check below relies on the totals being up to date.
        Player.UpdateTotalCombatPower();
        // Returning null here comes before the trophy sync is opened, so nothing is left to close.
        if (!Player.IsNeedToCombatPowerRequest) return null;
        // The trophies are updated before their progress is collected as text; the other way
        // round, this change would miss the request.
        Player.UpdateCombatPowerTrophy();
        Hub.ServerSyncTrophyExecStart(out string trophies, out string bingo);
        Hub.RegisterImportantJob(StartTask(BeforeDestroyRequest()));
        var power = Player.combatPowerData;
        // The total over all elements travels as EElement.None, followed by one value for each of
        // the six elements.
        return new ReqCombatPowerUpdate(new()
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
        }, ResponseCallback, ESerializeCompressMethod.TYPED_MESSAGE_PACK);
    }

    /// <summary>The game asks by itself, so there is nothing to explain.</summary>
    protected override Action On(Network.EErrCode code) => OnBack;

    protected override void Read(WWWResult www)
    {
        // Closes the sync with the raw answer before base.Read handles it.
        Hub.ServerSyncTrophyExecEnd(www);
        base.Read(www);
    }

    protected override void Take(ReqCombatPowerUpdate.Response body)
    {
        Hub.Deserialize(body.hot_deals);
        // Cleared here and not in Ask, so the flag stays set until an answer has been taken.
        Player.ClearTotalCombatPowerRequestFlag();
    }

    /// <summary>The room may only go once the server has been told.</summary>
    private static IEnumerator BeforeDestroyRequest()
    {
        while (Network.IsConnecting) yield return null;
        // Makes the job last at least one frame, even if no connection is open when it starts.
        yield return null;
    }
}
