namespace VIDA;

/// <summary>A paragraph or a picture on a page about a summon.</summary>
public class GachaDetailParam
{
    public const int Words = 1, Picture = 2;

    public int id, type, width, height;
    public string gname = "", text = "", image = "";

    public bool Deserialize(JSON_GachaDetailParam? json)
    {
        if (json?.fields is not { } row) return false;
        id = row.id;
        gname = row.gname;
        type = row.type;
        text = row.text;
        image = row.image;
        width = row.width;
        height = row.height;
        return true;
    }

    public bool Deserialize(string language, JSON_GachaDetailParam? json)
    {
        if (!Deserialize(json)) return false;
        text = LocalizedText.UlmyGet(language, "LocalizedGacha", typeof(GachaDetailParam).GenerateLocalizedID(gname, "TEXT")).Replace("\\n", "\n");
        return true;
    }
}

public class JSON_GachaDetailParam
{
    public int pk;
    public Fileds? fields;

    public class Fileds
    {
        public int id;
        public string gname;
        public int type;
        public string text;
        public string image;
        public int width;
        public int height;
    }
}
