/*
 * Carries one drop on the wire: type, name and number.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdventureDrop
{
    public int itype;
    public string iname;
    public int num;
}
