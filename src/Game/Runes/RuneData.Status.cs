namespace VIDA;

// What the rune gives to its wearer.
public partial class RuneData
{
    public void CreateBaseStatusFromBaseParam(ref BaseStatus? add, ref BaseStatus? scale, bool isDrawBaseStatus) =>
        state.base_state.CreateBaseStatus(enforce, EElement.None, ref add, ref scale, isDrawBaseStatus);

    /// <summary>Without what enhancements added.</summary>
    public void CreateBaseStatusFromOnlyBaseParam(ref BaseStatus? add, ref BaseStatus? scale, bool isDrawBaseStatus) =>
        state.base_state.CreateOnlyBaseStatus(EElement.None, ref add, ref scale, isDrawBaseStatus);

    public float PowerPercentageFromBaseParam() => state.base_state.PowerPercentage();

    public int GetLengthFromEvoParam() => state.evo_state.Count;

    public float PowerPercentageFromEvoParam(int index) => EvolutionAt(index)?.PowerPercentage() ?? 0;

    public void CreateBaseStatusFromEvoParam(int index, ref BaseStatus? add, ref BaseStatus? scale, bool isDrawBaseStatus) =>
        EvolutionAt(index)?.CreateBaseStatus(EElement.None, ref add, ref scale, isDrawBaseStatus);

    public int GetEvoSlot(int index) => EvolutionAt(index)?.slot ?? 0;

    public int GetEvoIndex(int slot) => state.evo_state.FindIndex(evolution => evolution.slot == slot);

    public bool IsCanEnhanceEvoParam(int index) => PowerPercentageFromEvoParam(index) < 1;

    public void AddRuneBaseStatus(EElement element, BaseStatus? add, BaseStatus? scale)
    {
        BaseStatus? partAdd = null, partScale = null;
        state.base_state.CreateBaseStatus(enforce, element, ref partAdd, ref partScale, false);
        Merge();
        foreach (var evolution in state.evo_state)
        {
            (partAdd, partScale) = (null, null);
            evolution.CreateBaseStatus(element, ref partAdd, ref partScale, false);
            Merge();
        }

        void Merge()
        {
            if (partAdd != null) add?.Add(partAdd);
            if (partScale != null) scale?.Add(partScale);
        }
    }

    private RuneBuffDataEvoState? EvolutionAt(int index) => state.evo_state.ElementAtOrDefault(index);
}
