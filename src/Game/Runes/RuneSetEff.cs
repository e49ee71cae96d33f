namespace VIDA;

/// <summary>What several runes of one set give together.</summary>
public partial class RuneSetEff
{
    public const int DEFAULT_SET_EFFECT_TYPE = 0;

    public string localizedNameID;
    public string localizedTagID;
    public string tag;
    public int seteff_type;
    public string name;
    public byte icon_index;
    public byte cost; // runes that it takes once
    public RuneSetEffState[] state = [];

    public void Deserialize(string language, JSON_RuneSetEff json)
    {
        Deserialize(json);
        localizeFields(language);
    }

    public void Deserialize(JSON_RuneSetEff json)
    {
        seteff_type = json.seteff_type;
        name = json.name;
        icon_index = (byte)json.icon_index;
        cost = (byte)json.cost;
        state = MasterRows.Each(json.state, static (RuneSetEffState entry, JSON_RuneSetEffState row) => entry.Deserialize(row));
    }

    public void init() => localizedNameID = typeof(RuneSetEff).GenerateLocalizedID(name, "NAME");

    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, localizedNameID);
    }

    public static bool IsDefaultEffectType(int seteff_type) => seteff_type == DEFAULT_SET_EFFECT_TYPE;

    /// <summary>Adds the effect once.</summary>
    public void AddRuneSetEffectBaseStatus(EElement element, BaseStatus? add, BaseStatus? scale, bool isDrawBaseStatus)
    {
        foreach (var entry in state)
        {
            BaseStatus? entryAdd = null, entryScale = null;
            entry.CreateBaseStatus(element, ref entryAdd, ref entryScale, isDrawBaseStatus);
            Merge(add, entryAdd);
            Merge(scale, entryScale);
        }

        void Merge(BaseStatus? total, BaseStatus? part)
        {
            if (total == null || part == null) return;
            if (!isDrawBaseStatus) total.Add(part);
            else if (total is DrawBaseStatus drawnTotal && part is DrawBaseStatus drawnPart) drawnTotal.AddDrawStatus(drawnPart);
        }
    }
}
