/*
 * Puts a card's conditions into one localized line. Each condition that is set adds a part;
 * alternatives within a part are joined by the OR text, the parts themselves by the OF text.
 */
namespace VIDA;

// The conditions in words.
public partial class ConceptCardConditionsParam
{
    public string GetConditionDescription()
    {
        var of = Text("OF");
        var or = Text("OR");
        var parts = new List<string>();
        if (birth_id is { Length: > 0 }) parts.Add(Text("BIRTH") + string.Join(or, birth_id.Select(UnitParam.GetBirthplaceName)));
        if (GetUnitGroupParam() is { } units) parts.Add(units.GetName());
        // A sum of 0 allows any element, so none is named.
        if (element_sum > 0)
        {
            parts.Add(string.Join(or, conditions_elements.Where(e => e.Value == 1)
                .Select(static e => LocalizedText.Get("sys.CONCEPT_CARD_SKILL_DESCRIPTION_ELEMENT", LocalizedText.Get($"sys.UNIT_ELEMENT_{(int)e.Key}")))));
        }
        if (sex != ESex.Unknown) parts.Add(LocalizedText.Get($"sys.SEX_{(int)sex}"));
        // Jobs that the master data doesn't know are left out.
        if (GetJobGroupParam()?.jobs is { } jobs && MasterParam.Current is { } master)
            parts.Add(string.Join(or, jobs.Select(job => master.FindJobParam(job)?.name).OfType<string>()));
        // Without any condition this is an empty string.
        return string.Join(of, parts);
    }

    public string GetConditionDescriptionEquip() => GetConditionDescription() + Text("EQUIP");

    private static string Text(string key) => LocalizedText.Get("sys.CONCEPT_CARD_SKILL_DESCRIPTION_" + key);
}
