/*
 * Lists one row for each drawable value in the rune's evolution pack.
 */
namespace VIDA;

/// <summary>The values that a rune's evolutions can draw, each with its least and its most.</summary>
public class RuneEvoStatusWindow : Popup
{
    public const string PATH = "UI/Rune/RuneEvoStatusWindow";

    public RuneEvoStateLottery ListView;

    /// <summary>
    /// A missing link on the way to the states gives an empty list, and states of another kind than
    /// RuneLotteryEvoState are left out.
    /// </summary>
    public void Setup(BindRuneData rune) => ListView.Repeat((rune.RuneParam?.RuneEvoStatePack?.RuneEvoStates ?? []).OfType<RuneLotteryEvoState>(), static (row, state) => row.SetLotteryText(state));
}

public class RuneEvoStateLottery : Component
{
    public Label StatusType, StatusMin, StatusMax;

    public void SetLotteryText(RuneLotteryEvoState state)
    {
        // The text key is made from the type itself, so each type needs an entry under "sys." and
        // its name.
        StatusType.Text = LocalizedText.Get("sys." + state.type);
        StatusMin.Text = LocalizedText.Get("sys.RUNE_STATUS_MIN", state.lot_min);
        StatusMax.Text = LocalizedText.Get("sys.RUNE_STATUS_MAX", state.lot_max);
    }
}
