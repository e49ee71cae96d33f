namespace VIDA;

public partial class MultiPlayResumeRevival
{
    public string iname;
    public int count;
}
