namespace VIDA;

/// <summary>Who a unit is, apart from its values.</summary>
public class UnitProfileWindow : Component, IUnitPage
{
    /// <summary>Each is made with the end of its key, which follows the unit's name in the table "unit".</summary>
    public Label[] ProfileTexts = [];
    public Label Birth;
    public GrowthRow LeaderSkill;
    public StatusListItem StatusTemplate;

    private string[]? m_ProfileTextKeys;

    public void Refresh(UnitData unit)
    {
        m_ProfileTextKeys ??= Array.ConvertAll(ProfileTexts, static label => label.Text);
        foreach (var (label, key) in ProfileTexts.Zip(m_ProfileTextKeys)) label.Text = LocalizedText.Get($"unit.{unit.UnitID}_{key}");
        Birth.Text = LocalizedText.Get("sys.UE_BORN", UnitParam.GetBirthplaceName(unit.UnitParam.birthID));
        LeaderSkill.GameObject.SetActive(unit.LeaderSkill != null);
        if (unit.LeaderSkill is { } lead) LeaderSkill.Show(lead.SkillParam);

        // What the grid of values on the other pages leaves out.
        var rest = from kind in StatusList.Kinds
                   where kind > ParamTypes.Jmp
                   let value = unit.Status[kind] + GetViewOffsetValues(kind)
                   where value != 0
                   select (Name: LocalizedText.Get("sys." + kind), Value: value);
        var against = from kind in new[] { ParamTypes.Tokkou, ParamTypes.Tokubou }
                      from entry in StatusList.TagsOf(unit.Status, kind).values
                      select (Name: LocalizedText.Get("sys." + kind, StatusList.ReplaceTag(entry.tag)), Value: (int)entry.value);
        StatusTemplate.Repeat(rest.Concat(against), static (line, entry) =>
        {
            GameUtility.SetText(line.Label, entry.Name);
            GameUtility.SetText(line.Value, Written.Signed(entry.Value));
            GameUtility.SetGameObjectActive(line.Bonus, false);
        });
    }

    /// <summary>A blow brings gems in any case, and what elements do is counted from 100.</summary>
    private static int GetViewOffsetValues(ParamTypes kind) => kind switch
    {
        ParamTypes.GainJewel => GameManager.Instance.MasterParam.FixParam.GemsGainNormalAttack,
        >= ParamTypes.Assist_ESA_Fire and <= ParamTypes.Resist_ESA_Dark => -100,
        _ => 0,
    };
}
