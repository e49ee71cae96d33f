namespace VIDA;

public partial class ProtectSkillParam
{
    public static void Deserialize(ref List<ProtectSkillParam>? ref_params, JSON_ProtectSkillParam[]? json) => throw new NotImplementedException();
}
