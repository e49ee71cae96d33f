namespace VIDA;

[Wire]
public partial class JSON_QuestProgress
{
    public string i;
    public long s;
    public long e;
    public long n;
    public int c;
    public int t;
    public int m;
    public JSON_QuestCount d;
    public int b;
}
