namespace VIDA;

/// <summary>What a job or a weapon puts into somebody's hands.</summary>
public class EquipmentSet : DataAsset
{
    public EquipmentType Type;
    public bool PrimaryHidden;

    /// <summary>Wins over the set of the other kind, be it the weapon's or the job's.</summary>
    public bool PrimaryForceOverride;
    public GameObject? PrimaryHand;
    public string PrimaryRename = "";
    public List<GameObject?> PrimaryHandChangeLists = [];
    public bool SecondaryHidden;
    public bool SecondaryForceOverride;
    public GameObject? SecondaryHand;
    public string SecondaryRename = "";
    public List<GameObject?> SecondaryHandChangeLists = [];
    public bool TertiaryHidden;
    public bool TertiaryForceOverride;
    public GameObject? TertiaryPlace;
    public string TertiaryRename = "";
    public List<GameObject?> TertiaryPlaceChangeLists = [];
    public List<GameObject?> OptionEquipmentLists = [];

    public enum EquipmentType
    {
        Melee = 0,
        Bow = 1,
        Gun = 2,
    }

    public enum EquipmentPlace
    {
        PRIMARY = 0,
        SECONDARY = 1,
        TERTIARY = 2,
    }

    /// <summary>What the set has for one place.</summary>
    internal readonly record struct Share(bool Hidden, bool ForceOverride, GameObject? Thing, string Rename, List<GameObject?> Others);

    internal Share Of(EquipmentPlace place) => place switch
    {
        EquipmentPlace.PRIMARY => new(PrimaryHidden, PrimaryForceOverride, PrimaryHand.OrNull(), PrimaryRename, PrimaryHandChangeLists),
        EquipmentPlace.SECONDARY => new(SecondaryHidden, SecondaryForceOverride, SecondaryHand.OrNull(), SecondaryRename, SecondaryHandChangeLists),
        _ => new(TertiaryHidden, TertiaryForceOverride, TertiaryPlace.OrNull(), TertiaryRename, TertiaryPlaceChangeLists),
    };

    /// <summary>Which of a weapon's set and a job's provides a place.</summary>
    internal static EquipmentSet? Choose(EquipmentSet? weapon, EquipmentSet? job, EquipmentPlace place)
    {
        if (weapon.OrNull()?.Of(place).ForceOverride == true) return weapon;
        if (job.OrNull()?.Of(place).ForceOverride == true) return job;
        return weapon.OrNull()?.Of(place).Thing is not null ? weapon : job.OrNull();
    }
}
