namespace VIDA;

[Wire]
public partial class MultiPlayResumeManipulate
{
    public int value;
    public string skillIname;
    public DamageTypes damageType;
    public int elem;
    public bool passive;
}
