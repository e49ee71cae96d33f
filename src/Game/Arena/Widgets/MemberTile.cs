namespace VIDA;

/// <summary>One place of a party, filled or empty: with the unit that is bound, or with that of the arena's player who is.</summary>
public class MemberTile : Component, IGameParameter
{
    /// <summary>Which unit of a bound <see cref="ArenaPlayer"/>; below 0 the unit itself is bound.</summary>
    public int Place = -1;
    public GameObject? Filled;

    public void UpdateValue()
    {
        var unit = Place < 0
            ? DataSource.FindDataOfClass<UnitData>(GameObject, null)
            : DataSource.FindDataOfClass<ArenaPlayer>(GameObject, null)?.Unit.ElementAtOrDefault(Place);
        GameUtility.SetGameObjectActive(Filled, unit != null);
        if (unit != null) Filled.Show(unit);
    }

    protected override void OnEnable() => UpdateValue();
}
