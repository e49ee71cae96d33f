namespace VIDA;

/// <summary>A title that players show with their name.</summary>
public partial class AwardParam
{
    public string localizedNameID;
    public string localizedExprID;
    public int id;
    public string iname;
    public string name;
    public string expr;
    public string icon;
    public string bg;
    public string txt_img;
    public DateTime start_at;
    public int grade;
    public int hash;
    public int tab;

    public bool Deserialize(string language, JSON_AwardParam? json)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_AwardParam? json)
    {
        if (json == null) return false;
        id = json.id;
        iname = json.iname;
        name = json.name;
        expr = json.expr;
        icon = json.icon;
        bg = json.bg;
        txt_img = json.txt_img;
        start_at = MasterDate.Parse(json.start_at, DateTime.MinValue);
        grade = json.grade;
        hash = json.iname.GetHashCode();
        tab = json.tab;
        return true;
    }

    public void init()
    {
        localizedNameID = typeof(AwardParam).GenerateLocalizedID(iname, "NAME");
        localizedExprID = typeof(AwardParam).GenerateLocalizedID(iname, "EXPR");
    }

    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, localizedNameID);
        expr = MasterText.Get(language, localizedExprID);
    }

    public bool IsAvailableStart(DateTime now) => start_at < now;

    /// <summary>The title as an item, for screens that show gifts as item icons.</summary>
    public ItemParam ToItemParam()
    {
        var item = new ItemParam();
        item.Deserialize(new JSON_ItemParam
        {
            iname = iname, name = name, icon = icon, type = (int)EItemType.Award, rare = grade - 1,
        });
        return item;
    }
}
