namespace VIDA;

/// <summary>All values of a unit that it has any of, in groups.</summary>
public class UnitStatusDetailWindow : Component
{
    public UnitStatusDetailCategory[] m_Categories = [];

    public void RefreshStatus(UnitData unit)
    {
        foreach (var (i, category) in m_Categories.Index())
        {
            if (category.OrNull() is { } known) known.SetValues(unit.Status);
            else DebugUtility.LogError($"m_Categories[{i}] が null");
        }
    }
}

/// <summary>Some kinds of value, under a heading that goes when there are none.</summary>
public class UnitStatusDetailCategory : Component
{
    public ParamTypes[] m_ShowParamType = [];
    public StatusListItem Template;
    public GameObject m_DisableObject;

    public void SetValues(BaseStatus status)
    {
        var lines = m_ShowParamType.SelectMany(kind => LinesOf(status, kind)).Where(static line => line.Value != 0).ToList();
        m_DisableObject.SetActive(lines.Count > 0);
        GameObject.SetActive(lines.Count > 0);
        Template.Repeat(lines, static (line, entry) =>
        {
            GameUtility.SetText(line.Label, entry.Name);
            GameUtility.SetText(line.Value, Written.Signed(entry.Value));
            GameUtility.SetGameObjectActive(line.Bonus, false);
        });
    }

    private static IEnumerable<(string Name, int Value)> LinesOf(BaseStatus status, ParamTypes kind) => kind is ParamTypes.Tokkou or ParamTypes.Tokubou
        ? StatusList.TagsOf(status, kind).values.Select(entry => (LocalizedText.Get("sys." + kind, StatusList.ReplaceTag(entry.tag)), (int)entry.value))
        : [(LocalizedText.Get("sys." + kind), status[kind] + GetViewOffsetValues(kind))];

    /// <summary>A blow brings gems in any case, and what elements do is counted from what everybody has.</summary>
    private static int GetViewOffsetValues(ParamTypes kind) => kind switch
    {
        ParamTypes.GainJewel => GameManager.Instance.MasterParam.FixParam.GemsGainNormalAttack,
        >= ParamTypes.Assist_ESA_Fire and <= ParamTypes.Assist_ESA_Dark => -GameManager.Instance.MasterParam.FixParam.EsaAssist,
        >= ParamTypes.Resist_ESA_Fire and <= ParamTypes.Resist_ESA_Dark => -GameManager.Instance.MasterParam.FixParam.EsaResist,
        _ => 0,
    };
}
