namespace VIDA;

[Wire]
public partial class MultiPlayResumeFtgt
{
    public int uni;
    public int tur;
}
