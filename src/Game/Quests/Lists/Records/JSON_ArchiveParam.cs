namespace VIDA;

[Wire]
public partial class JSON_ArchiveParam
{
    public string iname;
    public string area_iname;
    public string area_iname_multi;
    public int type;
    public string begin_at;
    public string end_at;
    public string keyitem1;
    public int keynum1;
    public int keytime;
    public string unit1;
    public string unit2;
    public JSON_ArchiveItemsParam[] items;
}
