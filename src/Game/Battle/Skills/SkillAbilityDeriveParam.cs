namespace VIDA;

public partial class SkillAbilityDeriveParam
{
    public SkillAbilityDeriveParam(int index) { }

    public void Deserialize(JSON_SkillAbilityDeriveParam json, MasterParam? masterParam) => throw new NotImplementedException();
}
