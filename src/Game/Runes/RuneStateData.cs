namespace VIDA;

/// <summary>The values of a rune: the one it came with, and those of its evolutions in the order of their slots.</summary>
public partial class RuneStateData
{
    public RuneBuffDataBaseState base_state = new();
    public List<RuneBuffDataEvoState> evo_state = [];

    public bool Deserialize(Json_RuneStateData? json)
    {
        if (json == null) return false;
        base_state.Deserialize(json.basic);
        if (json.evo == null) return true;
        evo_state = [.. json.evo.Select(source =>
        {
            var evolution = new RuneBuffDataEvoState();
            evolution.Deserialize(source);
            return evolution;
        }).OrderBy(evolution => evolution.slot)];
        return true;
    }

    public Json_RuneStateData Serialize() => new()
    {
        basic = base_state.Serialize()!,
        evo = evo_state.Count > 0 ? [.. evo_state.Select(evolution => evolution.Serialize()!)] : null!,
    };

    public void GetRuneLotteryEvoState()
    {
    }
}
