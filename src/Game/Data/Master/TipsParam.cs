namespace VIDA;

/// <summary>A hint for players.</summary>
public partial class TipsParam
{
    public string localizedTitleID;
    public string localizedCondID;
    public string iname;
    public ETipsType type;
    public int order;
    public string title;
    public string text;
    public string[]? images;
    public bool hide;
    public string cond_text;

    public void Deserialize(string language, JSON_TipsParam? json)
    {
        if (json == null) return;
        Deserialize(json);
        localizeFields(language);
    }

    public void Deserialize(JSON_TipsParam? json)
    {
        if (json == null) return;
        iname = json.iname;
        type = (ETipsType)json.type;
        order = json.order;
        title = json.title;
        text = json.text;
        images = json.images;
        hide = json.hide != 0;
        cond_text = json.cond_text;
    }

    public void init()
    {
        localizedTitleID = typeof(TipsParam).GenerateLocalizedID(iname, "TITLE");
        localizedCondID = typeof(TipsParam).GenerateLocalizedID(iname, "COND");
    }

    public void localizeFields(string language)
    {
        init();
        title = MasterText.Get(language, localizedTitleID);
        cond_text = MasterText.Get(language, localizedCondID);
    }
}
