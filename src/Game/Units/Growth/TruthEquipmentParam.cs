/*
 * Holds a unit's truth equipment as read from master data, with one LvEffects entry per level, so
 * the array's length is also the highest level. The static Deserialize overloads index the rows by
 * iname; the one that takes a language also replaces each Name with its localized text.
 */
namespace VIDA;

/// <summary>The one piece of equipment that belongs to a unit alone.</summary>
public partial class TruthEquipmentParam
{
    public string localizedNameID;
    public string Iname { get; private set; }
    public string Name { get; private set; }
    public string IconName { get; private set; }
    public bool Enable { get; private set; }
    public TruthEquipmentLvEffectParam[] LvEffects { get; private set; }

    public int MaxLv => LvEffects.Length;

    public bool Deserialize(string language, JSON_TruthEquipmentParam? json)
    {
        // The row must be read first, because the text key is made from Iname.
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public bool Deserialize(JSON_TruthEquipmentParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Name = json.name;
        IconName = json.icon;
        // 1 alone enables the equipment; with any other number CanLvup answers CommingSoon.
        Enable = json.enable == 1;
        LvEffects = MasterRows.Each<TruthEquipmentLvEffectParam, JSON_TruthEquipmentLvEffectParam>(
            json.lv_effects, (level, row) => level.Deserialize(row));
        return true;
    }

    public void init()
    {
        localizedNameID = typeof(TruthEquipmentParam).GenerateLocalizedID(Iname, "NAME");
    }

    public void localizeFields(string language)
    {
        init();
        // Overwrites the name from the row, using the key that init has just set.
        Name = MasterText.Get(language, localizedNameID);
    }

    public static void Deserialize(ref ParamDictionary<string, TruthEquipmentParam>? ref_params, JSON_TruthEquipmentParam[]? json) =>
        MasterRows.ToIndex(ref ref_params, json, row => row.iname, (param, row) => param.Deserialize(row));

    public static void Deserialize(
        string language, ref ParamDictionary<string, TruthEquipmentParam>? ref_params, JSON_TruthEquipmentParam[]? json) =>
        MasterRows.ToIndex(ref ref_params, json, row => row.iname, (param, row) => param.Deserialize(language, row));
}
