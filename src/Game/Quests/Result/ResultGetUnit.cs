namespace VIDA;

/// <summary>Shows among the results whom a first victory has brought.</summary>
public class ResultGetUnit : Widget
{
    public GameObject GoGetUnitAnim;

    protected override void Start()
    {
        if (SceneBattle.Instance.OrNull()?.FirstClearItemId is not { Length: > 0 } iname || !Master.ContainsUnitID(iname)) return;
        DataSource.Bind(GameObject, Master.GetUnitParam(iname));
        GoGetUnitAnim.SetActive(true);
        GameParameter.UpdateAll(GameObject);
    }
}
