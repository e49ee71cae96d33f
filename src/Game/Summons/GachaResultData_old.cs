namespace VIDA;

/// <summary>A line in the plain list of what a summons brought.</summary>
public class GachaResultData_old
{
    public string Name = "";
}
