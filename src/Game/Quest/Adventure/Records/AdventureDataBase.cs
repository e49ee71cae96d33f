namespace VIDA;

public partial class AdventureDataBase
{
    public string AreaIname { get; }
    public int Level { get; }
}
