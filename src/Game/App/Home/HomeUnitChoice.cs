/*
 * Makes one copy of ItemTemplate for each unit at Start. Choosing one stores the unit's ID in
 * GlobalVars and then fires PIN_CHOSEN, in that order, so that the graph finds the new choice.
 */
namespace VIDA;

/// <summary>Lists the player's units, so that he can say who keeps him company at home.</summary>
[Pin(PIN_CHOSEN, "Chosen", PinTypes.Output, PIN_CHOSEN)]
public class HomeUnitChoice : Component, IFlowInterface
{
    public const int PIN_CHOSEN = 100;

    public ListItemEvents? ItemTemplate;

    public void Activated(int pinID)
    {
    }

    protected override void Start()
    {
        // Without units the list stays empty. It isn't built again later.
        foreach (var unit in GameManager.Instance.Player.Units ?? [])
        {
            var item = Objects.Copy(ItemTemplate!, ItemTemplate!.Transform.Parent);
            DataSource.Bind(item.GameObject, unit);
            item.OnSelect = _ => Choose(unit);
            item.GameObject.SetActive(true);
        }
    }

    private void Choose(UnitData unit)
    {
        GlobalVars.SelectedUnitUniqueID.Set(unit.UniqueID);
        FlowNode_GameObject.ActivateOutputLinks(this, PIN_CHOSEN);
    }
}
