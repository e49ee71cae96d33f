namespace VIDA;

public partial class MultiPlayResumeFtgt
{
    public int uni;
    public int tur;
}
