namespace VIDA;

/// <summary>The values that evolutions have brought, and the places for those to come.</summary>
public class RuneDrawEvoState : Component
{
    public RuneDrawEvoStateOneSetting mEvoStateOne;

    private List<RuneDrawEvoStateOneSetting> mRuneEvoStatusList = [];

    /// <summary>The player taps the value at this place.</summary>
    public Action<int>? OnSelected { get; set; }

    public void SetDrawParam(BindRuneData entry)
    {
        if (entry.Rune is not { } rune) return;
        if (mRuneEvoStatusList.Count == 0) CreateRows();
        foreach (var (i, row) in mRuneEvoStatusList.Index()) row.SetEvoStatus(rune, i);
    }

    /// <summary>At most one value has a frame.</summary>
    public void ShowFrame(bool show, int index)
    {
        foreach (var (i, row) in mRuneEvoStatusList.Index()) row.SetShowFrame(show && i == index);
    }

    public void StartGaugeAnim(int index) => mRuneEvoStatusList.ElementAtOrDefault(index)?.StartGaugeAnim();

    private void CreateRows() =>
        mRuneEvoStatusList = mEvoStateOne.Repeat(Enumerable.Range(0, GameManager.Instance.MasterParam.FixParam.RuneMaxEvoNum), (row, i) =>
        {
            row.GameObject.Name = $"Awakened {i + 1}";
            Popup.Bind(row.Button, () => OnSelected?.Invoke(i));
        });
}
