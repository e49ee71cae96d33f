namespace VIDA;

public partial class RuneData
{
    /// <summary>
    /// Whether a list with these switches shows the rune. Each group that has a switch on must know the rune and let it pass. Of what
    /// awoke in it, one such value is enough.
    /// </summary>
    public bool Filter(FilterRunePrefs filter) => (MasterParam.Current?.FilterRuneParams ?? [])
        .Where(group => !filter.IsDisableFilterAll(group.iname))
        .All(group =>
        {
            var matching = (group.conditions ?? []).Where(condition => Suits(group, condition)).ToList();
            return matching.Exists(IsOn) && (group.filter_type == eRuneFilterTypes.EvoStatue || matching.TrueForAll(IsOn));

            bool IsOn(FilterRuneConditionParam condition) => filter.GetValue(group.iname, condition.cnds_iname);
        });

    private bool Suits(FilterRuneParam group, FilterRuneConditionParam condition) => group.filter_type switch
    {
        eRuneFilterTypes.Rarity => Rarity == condition.rarity,
        eRuneFilterTypes.Slot => Slot == condition.slot_index,
        eRuneFilterTypes.SetEff => RuneParam?.seteff_type == condition.set_eff,
        eRuneFilterTypes.EvoStatue => state.evo_state.Exists(value => (int?)value.evo_lot?.type == condition.evo_status),
        _ => false,
    };
}
