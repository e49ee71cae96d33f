namespace VIDA;

/// <summary>An ability of an artifact as its detail screen lists it, with what it can turn into.</summary>
public class ViewAbilityData
{
    public AbilityParam? baseAbility { get; private set; }
    public AbilityDeriveParam? abilityDeriveParam { get; private set; }
    public bool isEnableBaseAbility { get; private set; }
    public bool isLockedBaseAbility { get; private set; }
    public List<ViewDeriveAbilityData>? deriveAbilities { get; private set; }

    public void AddAbility(AbilityParam ability, bool isEnable, bool isLocked) =>
        (baseAbility, isEnableBaseAbility, isLockedBaseAbility) = (ability, isEnable, isLocked);

    /// <summary>A derived ability that is in use takes the place of its base.</summary>
    public void AddAbility(string baseIname, AbilityDeriveParam derivation, string derivedIname, bool isEnable)
    {
        var master = GameManager.Instance.MasterParam;
        (baseAbility, abilityDeriveParam) = (master.GetAbilityParam(baseIname), derivation);
        if (isEnable) isEnableBaseAbility = false;
        (deriveAbilities ??= []).Add(new() { ability = master.GetAbilityParam(derivedIname), is_enable = isEnable });
    }
}

public class ViewDeriveAbilityData
{
    public AbilityParam? ability;
    public bool is_enable;
}
