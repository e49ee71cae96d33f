namespace VIDA;

public partial struct IntVector2
{
    public int x;
    public int y;
}
