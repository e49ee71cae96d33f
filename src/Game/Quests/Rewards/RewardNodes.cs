/*
 * Gives flow graphs two steps for rewards. One copies the name of a bound reward into the shared
 * selection that its type calls for. The other compares the stamina of GlobalVars.LastReward with
 * the player's stamina and cap, and fires the output whose pin number Judge returns.
 */
namespace VIDA;

/// <summary>Makes the reward that is bound to an object the chosen one, for a screen that tells more about it.</summary>
[NodeType("Reward/Set", DefaultNodeColor)]
[Pin(1, "Assign", PinTypes.Input, 1)]
[Pin(9, "", PinTypes.Output, 9)]
public class FlowNode_SetRewardParam : FlowNode
{
    public GameObject? target;
    public Type type;

    public enum Type
    {
        Item = 0,
        Unit = 1,
        Artifact = 2,
        Award = 3,
    }

    public override void OnActivate(int pinID)
    {
        if (pinID != 1) return;
        if (type == Type.Award && Bound<AwardParam>() is { } award) FlowNode_Variable.Set("CONFIRM_SELECT_AWARD", award.iname);
        if (type == Type.Artifact && Bound<ArtifactParam>() is { } artifact) GlobalVars.SelectedArtifactID = artifact.iname;
        if (type == Type.Item && Bound<ItemParam>() is { } item) GlobalVars.SelectedItemID = item.iname;
        // Fires in every case of pin 1. When nothing is bound, or type is Unit, no selection is
        // written and the earlier one remains.
        ActivateOutputLinks(9);
    }

    private T? Bound<T>() where T : class => DataSource.FindDataOfClass<T>(target.OrNull() ?? GameObject, null);
}

/// <summary>Whether the stamina of the last reward fits into what the player can keep.</summary>
[NodeType("System/Check/RewardApCheck", DefaultNodeColor)]
[Pin(0, "Check", PinTypes.Input, 0)]
[Pin(Fits, "", PinTypes.Output, Fits)]
[Pin(AlreadyCapped, "AlreadyCapped", PinTypes.Output, AlreadyCapped)]
[Pin(Overflow, "Overflow", PinTypes.Output, Overflow)]
public class FlowNode_RewardApCheck : FlowNode
{
    public const int Fits = 1, AlreadyCapped = 2, Overflow = 3;

    public override void OnActivate(int pinID)
    {
        var player = GameManager.Instance.Player;
        if (pinID == 0) ActivateOutputLinks(Judge(GlobalVars.LastReward, player.Stamina, player.StaminaStockCap));
    }

    internal static int Judge(RewardData? reward, int stamina, int cap)
    {
        if (reward is not { Stamina: > 0 }) return Fits;
        if (reward.Stamina > cap) return Overflow;
        // With a cap of 100, 90 plus 10 fits and 90 plus 11 overflows.
        if (stamina < cap) return stamina + reward.Stamina <= cap ? Fits : Overflow;
        // Reached only at or above the cap. AlreadyCapped needs a reward with nothing in the other
        // sums and items tested here.
        return reward is { Exp: < 1, Gold: < 1, Coin: < 1, ArenaMedal: < 1, MultiCoin: < 1, KakeraCoin: < 1, Items.Count: 0 } ? AlreadyCapped : Overflow;
    }
}
