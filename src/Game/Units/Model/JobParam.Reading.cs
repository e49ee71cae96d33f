/*
 * Loads a job's master record and the values derived from it. The Deserialize that returns a bool
 * copies the fields, reads the ranks and, if given the master data, lets CreateBuffList work out
 * what each rank's equipment gives. The overload with a language calls it first and then replaces
 * the texts with localized ones. UpdateCache is a later pass over the jobs, since it looks
 * artifacts up in the current master data.
 */
namespace VIDA;

public partial class JobParam
{
    public void Deserialize(string language, JSON_JobParam? json, MasterParam master_param)
    {
        if (Deserialize(json, master_param)) localizeFields(language);
    }

    /// <summary>
    /// False means a null record or a null rank within it. In the second case the fields and the
    /// ranks before it have already been taken over.
    /// </summary>
    public bool Deserialize(JSON_JobParam? json, MasterParam? master_param)
    {
        if (json == null) return false;
        iname = json.iname;
        name = json.name;
        expr = json.expr;
        model = json.mdl;
        ac2d = json.ac2d;
        modelp = json.mdlp;
        pet = json.pet;
        buki = json.buki;
        origin = json.origin;
        type = (JobTypes)json.type;
        role = (RoleTypes)json.role;
        mov = json.jmov;
        jmp = json.jjmp;
        wepmdl = json.wepmdl;
        // JobData tries index 0 first and otherwise uses the element's number as index, so the
        // order must follow EElement. Missing names become empty texts.
        atkskill =
        [
            json.atkskl ?? "", json.atkfi ?? "", json.atkwa ?? "", json.atkwi ?? "", json.atkth ?? "", json.atksh ?? "", json.atkda ?? "",
        ];
        artifact = json.artifact;
        ai = json.ai;
        master = json.master;
        fixed_ability = json.fixabl;
        MapEffectAbility = json.me_abl;
        IsMapEffectRevReso = json.is_me_rr != 0;
        DescCharacteristic = json.desc_ch;
        DescOther = json.desc_ot;
        status = StatusParam.Of(json.hp, json.mp, json.atk, json.def, json.mag, json.mnd, json.dex, json.spd, json.cri, json.luk);
        avoid = json.avoid;
        inimp = json.inimp;
        unit_image = json.unit_image;
        MovType = (eMovType)json.mov_type;
        IsRiding = json.is_riding != 0;
        // The record's flag is turned round: 0 means that passing is allowed.
        IsFlyingPass = json.no_pass == 0;
        if (json.tags is { Length: > 0 }) tags = [.. json.tags];
        buff = json.buff;

        // The index is the rank. Five records fill ranks 0 to 4 and leave the rest null, which the
        // getters take as no data; records beyond the table's length are ignored.
        Array.Clear(ranks);
        for (var i = 0; i < Math.Min(json.ranks?.Length ?? 0, ranks.Length); i++)
        {
            ranks[i] = new JobRankParam();
            if (!ranks[i]!.Deserialize(json.ranks![i])) return false;
        }
        // Items must be loaded by now, as their skills are looked up here. Without master data no
        // buff lists are made, and passed ranks give nothing.
        if (master_param != null) CreateBuffList(master_param);
        return true;
    }

    public void init()
    {
        // The text ids are made from iname, so it must be set before this runs.
        localizedNameID = typeof(JobParam).GenerateLocalizedID(iname, "NAME");
        localizedCharaDescID = typeof(JobParam).GenerateLocalizedID(iname, "CHARADESC");
        localizedOtherDescID = typeof(JobParam).GenerateLocalizedID(iname, "OTHERDESC");
    }

    public void localizeFields(string language)
    {
        init();
        name = MasterText.Get(language, localizedNameID);
        DescCharacteristic = MasterText.Get(language, localizedCharaDescID);
        DescOther = MasterText.Get(language, localizedOtherDescID);
    }

    /// <summary>Finds every job's default artifact, once artifacts and jobs are loaded.</summary>
    public static void UpdateCache(List<JobParam> jobParams)
    {
        if (MasterParam.Current is not { } master) return;
        foreach (var job in jobParams.Where(job => !string.IsNullOrEmpty(job.artifact)))
            job.m_DefaultArtifact = master.GetArtifactParam(job.artifact);
    }

    private void CreateBuffList(MasterParam master_param)
    {
        // Only the ranks that were read are visited.
        foreach (var rank in ranks.OfType<JobRankParam>())
        {
            var values = new List<BuffEffect.BuffValues>();
            foreach (var equip in rank.equips.Where(equip => !string.IsNullOrEmpty(equip)))
            {
                // An item that is unknown or has no skill adds nothing to the rank.
                if (master_param.GetItemParam(equip)?.skill is not { Length: > 0 } name) continue;
                var skill = new SkillData();
                skill.Setup(name, 1, 1, master_param);
                // Each item's passive values go into the same list, which thus ends up covering
                // the whole rank.
                skill.BuffSkill(ESkillTiming.Passive, EElement.None, null, null, null, null, null, null, list: values);
            }
            // A rank without values keeps a null list, which GetJobTransfarStatus reads as empty.
            if (values.Count > 0) rank.buff_list = [.. values];
        }
    }
}
