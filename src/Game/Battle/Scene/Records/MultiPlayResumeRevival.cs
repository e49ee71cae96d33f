namespace VIDA;

[Wire]
public partial class MultiPlayResumeRevival
{
    public string iname;
    public int count;
}
