namespace VIDA;

/// <summary>A named choice of units, by which buffs limit whom they touch. Every filter that is set must hold.</summary>
public partial class CustomTargetParam
{
    public string iname;
    public string[]? units;
    public string[]? jobs;
    public string[]? unit_groups;
    public string[]? job_groups;
    public string[]? concept_card_groups;
    public string first_job;
    public string second_job;
    public string third_job;
    public ESex sex;
    public int birth_id;
    public int element; // bit 0 is fire; 0 allows every element

    public bool Deserialize(JSON_CustomTargetParam json)
    {
        iname = json.iname;
        units = json.units?.ToArray();
        jobs = json.jobs?.ToArray();
        unit_groups = json.unit_groups?.ToArray();
        job_groups = json.job_groups?.ToArray();
        concept_card_groups = json.concept_card_groups?.ToArray();
        first_job = json.first_job;
        second_job = json.second_job;
        third_job = json.third_job;
        sex = (ESex)json.sex;
        birth_id = json.birth_id;
        element = Convert.ToInt32($"{json.dark}{json.shine}{json.thunder}{json.wind}{json.water}{json.fire}", 2);
        return true;
    }
}
