namespace VIDA;

/// <summary>The missions of one group as a list shows them: those that are reached first.</summary>
public class TrophyCategoryData(TrophyCategoryParam category_param)
{
    private List<TrophyState> trophies = [];
    private bool is_in_completed_data;

    public TrophyCategoryParam Param => category_param;
    public List<TrophyState> Trophies => trophies;
    public bool IsInCompletedData => is_in_completed_data;

    public void AddTrophy(TrophyState state)
    {
        trophies.Add(state);
        is_in_completed_data |= state.IsCompleted;
    }

    public void RemoveTrophy(TrophyState state) => trophies.Remove(state);

    public void Apply() => trophies = [.. trophies.OrderBy(static state => !state.IsCompleted)];
}
