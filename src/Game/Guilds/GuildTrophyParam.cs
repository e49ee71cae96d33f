/*
 * Fits guild missions into the common trophy code, with objectives of their own type and progress
 * taken from the player's GuildTrophyData.
 */
namespace VIDA;

/// <summary>A mission that a guild's members fulfil.</summary>
public partial class GuildTrophyParam : TrophyParam
{
    public override void SetTrophyObjectives(ref TrophyObjective[] trophy_objectives, JSON_TrophyParam? json, int objective_length)
    {
        trophy_objectives = new TrophyObjective[objective_length];
        if (json == null) return;
        // The row has one condition for the whole mission, so the objectives differ only in index.
        // Each gets its own copy of the sval list.
        for (int i = 0; i < objective_length; i++)
            trophy_objectives[i] = new GuildTrophyObjective
            {
                Param = this,
                index = i,
                type = (GuildTrophyConditionTypes)json.type,
                ival = json.ival,
                sval = json.sval?.ToList(),
            };
    }

    public override TrophyState GetTrophyCounter() => GameManager.Instance.Player.GuildTrophyData.GetTrophyCounter(this);
}
