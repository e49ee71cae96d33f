namespace VIDA;

public abstract partial class RaidMasterParam<TRow> where TRow : JSON_RaidMasterParam
{
    /// <summary>False refuses the row.</summary>
    public abstract bool Deserialize(TRow? json);
}
