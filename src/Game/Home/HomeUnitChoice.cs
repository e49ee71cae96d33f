namespace VIDA;

/// <summary>Lists the player's units, so that he can listen to one and have it keep him company at home.</summary>
public class HomeUnitChoice : Component
{
    public ListItemEvents? ItemTemplate;
    public PlayBackUnitVoice? Voices;

    protected override void Start()
    {
        ItemTemplate.Repeat(GameManager.Instance.Player.Units, (item, unit) => item.OnSelect = _ => Show(unit));
        if (HomeUnitManager.RememberedUnit is { } present) Show(present);
    }

    private void Show(UnitData unit)
    {
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        DataSource.Bind(GameObject, unit);
        GameParameter.UpdateAll(GameObject);
        Voices.OrNull()?.OnOpen();
    }
}
