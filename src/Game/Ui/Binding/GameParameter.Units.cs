using static VIDA.ParameterTypes;

namespace VIDA;

// Units: owned ones, those in battle, and what the master data says of them.
public partial class GameParameter
{
    private static void AddUnits(ValueTable t)
    {
        t.Add(UNIT_ICON, static p => p.GetUnitData(), static (p, unit) =>
            p.LoadIconOrReset(AssetPath.UnitSkinIconSmall(unit.UnitParam, unit.GetSelectedSkin(), unit.CurrentJobId)));
    }

    private UnitData? GetUnitData() => Bound<UnitData>();

    private void LoadIcon(string path) => this.RequireComponent<IconLoader>().ResourcePath = path;

    private void LoadIconOrReset(string? path)
    {
        if (string.IsNullOrEmpty(path)) ResetToDefault();
        else LoadIcon(path);
    }
}
