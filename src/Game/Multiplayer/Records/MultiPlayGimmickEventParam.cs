namespace VIDA;

[Wire]
public partial class MultiPlayGimmickEventParam
{
    public int count;
    public int completed;
    public int starter;
}
