/*
 * Changes the ability in the player's local data and counts the rank in
 * GlobalVars.AbilitiesRankUp, the tally that FlowNode_ReqAbilityRankUp takes and empties when it
 * asks the server.
 */
namespace VIDA;

/// <summary>Raises the selected ability by one rank. The server hears of it from <see cref="FlowNode_ReqAbilityRankUp"/>.</summary>
[NodeType("System/Unit/AbilityRankUp", DefaultNodeColor)]
[Pin(0, "Request", PinTypes.Input)]
[Pin(1, "Success", PinTypes.Output)]
[Pin(PIN_OUT_CAPPED, "Rank Cap", PinTypes.Output)]
[Pin(PIN_OUT_NO_POINTS, "No Points", PinTypes.Output)]
public class FlowNode_AbilityRankUp : FlowNode
{
    public const int PIN_OUT_CAPPED = 2, PIN_OUT_NO_POINTS = 3;

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        var player = GameManager.Instance.Player;
        // Without the selected unit among the player's, or without the ability on it, no output
        // fires and the graph stops here.
        if (player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID) is not { } unit || unit.GetAbilityData(GlobalVars.SelectedAbilityUniqueID) is not { } ability) return;
        if (ability.Rank >= ability.GetRankCap())
        {
            ActivateOutputLinks(PIN_OUT_CAPPED);
            return;
        }
        if (!player.RankUpAbility(ability))
        {
            ActivateOutputLinks(PIN_OUT_NO_POINTS); // or no gold, which ends the same way
            return;
        }
        // Keyed by ability, so repeated runs add up: two ranks of one ability leave a single entry
        // with the value 2.
        GlobalVars.AbilitiesRankUp[ability.UniqueID] = GlobalVars.AbilitiesRankUp.GetValueOrDefault(ability.UniqueID) + 1;
        player.OnAbilityPowerUp(unit.UnitID!, ability.AbilityID!, ability.Rank);
        if (ability.GetLearningSkillList(ability.Rank) is { Count: > 0 }) FlowNode_Variable.Set("LEARNING_SKILL", "1");
        ActivateOutputLinks(1);
    }
}
