namespace VIDA;

public partial class TobiraLearnAbilityParam
{
    public enum AddType
    {
        Unknow,
        JobOverwrite,
        MasterAdd,
        MasterOverwrite,
    }
}
