namespace Content.Tables;

// Artifacts.
public sealed partial class World
{
    private void AddGear()
    {
        foreach (var row in Sheet.Read("Pairs").Rows) Knack(row["id"], row["name"], row.List("effects"), row, row["icon"]);
        Master.Artifact = [.. Sheet.Read("Artifacts").Rows.Select(Artifact), .. jobs.Values.Select(Tool)];
        foreach (var row in Sheet.Read("Keepsakes").Rows) TeachSome(row);
        Master.Artifact = [.. Master.Artifact, Borrowed(Master.Artifact.Single(static artifact => artifact.iname == "AF_APRON"))];
        AddCards();
    }

    private JSON_ArtifactParam Artifact(Sheet.Row row)
    {
        string iname = row["iname"];
        string effect = Passive("SK_" + iname, row.List("effect"), row, flat: true, levels: 30, growth: 4);
        string versus = row.Find("versus") is null ? "" : Passive("SK_VS_" + iname, row.List("versus"), row, flat: true, levels: 30, growth: 4);
        string blows = row.Find("blows")?.Split(':') is [var ailment, var chance] ? Blows("SK_BLOW_" + iname, Ailment(ailment, int.Parse(chance), row)) : "";
        int rare = row.Int("rare");
        Item("IT_PIECE_" + iname, $"{row["name"]}, in pieces", "Makes this artifact at the forge. Some assembly required.", EItemType.ArtifactPiece, EItemTabType.ArtifactPiece, rare);
        var artifact = new JSON_ArtifactParam
        {
            iname = iname,
            name = row["name"],
            expr = row["about"],
            flavor = row["about"],
            spec = "",
            asset = iname.ToLowerInvariant(),
            icon = iname.ToLowerInvariant(),
            type = (int)row.Enum<ArtifactTypes>("type"),
            rini = rare,
            rmax = Math.Min(rare + 2, 4),
            kakera = "IT_PIECE_" + iname,
            maxnum = 99,
            equip1 = effect,
            equip2 = effect,
            equip3 = effect,
            equip4 = effect,
            equip5 = effect,
            attack1 = blows,
            attack2 = blows,
            attack3 = blows,
            attack4 = blows,
            attack5 = blows,
            pvp_equip1 = versus,
            pvp_equip2 = versus,
            pvp_equip3 = versus,
            pvp_equip4 = versus,
            pvp_equip5 = versus,
            jobs = row.Find("job") is { } job ? ["JB_" + job] : [],
            cond_sm = Sheet.Read("Plain/SkillMotion").Rows.Exists(own => own["iname"] == "SM" + iname[2..]) ? "SM" + iname[2..] : "",
            tag = row.Find("job") is { } kind ? jobs[kind]["tool"] : "",
            buy = 2000 * (rare + 1),
            sell = 2500 * (rare + 1),
            abils = [Knack(iname[3..], row["knack"], row.List("knack_effects"), row, row.Find("job")?.ToLowerInvariant() ?? "none").iname],
            abshows = [1],
            ablvs = [1],
            abrares = [rare + 1],
            abconds = [""],
            insp_skill = row["type"] == nameof(ArtifactTypes.Arms) ? "IS_SPARK" : "",
            insp_lv_bonus = row["type"] == nameof(ArtifactTypes.Arms) ? 3 : 0,
            ecost = 10,
            eqlv = 1,
        };
        Say<ArtifactParam>(iname, artifact.name, artifact.expr);
        texts[typeof(ArtifactParam).GenerateLocalizedID(iname, "FLAVOR")] = artifact.flavor;
        return artifact;
    }

    /// <summary>Comes along with each plain attack.</summary>
    private string Blows(string iname, string condition)
    {
        skills.Add(new JSON_SkillParam
        {
            iname = iname, type = (int)ESkillType.Skill, timing = (int)ESkillTiming.Used, target = (int)ESkillTarget.EnemySide, eff_type = (int)SkillEffectTypes.Attack, // ailments that wear down come only with what does damage
            cap = 30, t_cond = condition,
        });
        return iname;
    }

    private void TeachSome(Sheet.Row row)
    {
        var artifact = Array.Find(Master.Artifact, artifact => artifact.iname == row["artifact"]) ?? throw row.Wrong($"names {row["artifact"]}, which is no gear");
        string[] whom = row.List("whom");
        var ability = Knack(row["id"], row["name"], row.List("effects"), row, whom is ["job", var kind] ? kind.ToLowerInvariant() : "none", row["about"]);
        if (row.Find("turns") is { } turns)
        {
            var (skill, names) = (skills.Single(skill => skill.iname == ability.skl1), turns.Split('>'));
            skill.eff_type = (int)SkillEffectTypes.EffReplace;
            skill.rp_tgt_ids = ["SK_" + names[0]];
            skill.rp_chg_ids = ["SK_" + names[1]];
            skill.t_buff = "";
        }
        switch (whom)
        {
            case ["unit", var unit]: ability.units = ["UN_V2_" + unit]; break;
            case ["job", var job]: ability.jobs = ["JB_" + job]; break;
            case ["element", var element]: ability.elem = (int)Enum.Parse<EElement>(element); break;
            case ["birth", var place]: ability.birth = GameUtility.Birthplaces[PlaceOf(row, place) - 1]; break;
            case ["versus"]:
                artifact.pvp_abils = [ability.iname];
                artifact.pvp_abshows = [1];
                artifact.pvp_ablvs = [1];
                artifact.pvp_abrares = [artifact.rini + 1];
                artifact.pvp_abconds = [""];
                return;
            default: throw row.Wrong("is for nobody");
        }
        artifact.abils = [.. artifact.abils, ability.iname];
        artifact.abshows = [.. artifact.abshows, 1];
        artifact.ablvs = [.. artifact.ablvs, 1];
        artifact.abrares = [.. artifact.abrares, artifact.rini + 1];
        artifact.abconds = [.. artifact.abconds, ""];
    }

    /// <summary>What people of a job hold as long as they have no weapon of their own.</summary>
    private JSON_ArtifactParam Tool(Sheet.Row job)
    {
        string iname = ToolId(job), tool = job["tool"];
        var artifact = new JSON_ArtifactParam
        {
            iname = iname,
            name = $"{job["name"]}’s {tool}",
            expr = "Comes with the job.",
            flavor = "Comes with the job.",
            spec = "",
            asset = tool,
            // It looks like the better one that people of the job can find.
            icon = Sheet.Read("Artifacts").Rows.Find(row => row.Find("job") == job["id"])!["iname"].ToLowerInvariant(),
            type = (int)ArtifactTypes.Arms,
            jobs = ["JB_" + job["id"]],
            tag = tool,
            gallery_view = (int)GalleryVisibilityType.Hide, // nobody holds it by itself
            notsmn = 1,
        };
        Say<ArtifactParam>(iname, artifact.name, artifact.expr);
        texts[typeof(ArtifactParam).GenerateLocalizedID(iname, "FLAVOR")] = artifact.flavor;
        return artifact;
    }

    /// <summary>What Mother Ferrule lends whoever comes for the first time. It teaches nothing, leaves no pieces, and has no price, since it is hers.</summary>
    private JSON_ArtifactParam Borrowed(JSON_ArtifactParam like)
    {
        var artifact = new JSON_ArtifactParam
        {
            iname = FlowNode_CheckArtifactStatus.BeginnerArmor,
            name = "Borrowed Apron",
            expr = "Ask before you spill.",
            flavor = "Ask before you spill.",
            spec = "",
            asset = like.asset,
            icon = like.icon,
            type = like.type,
            equip1 = like.equip1,
            maxnum = 1,
            gallery_view = (int)GalleryVisibilityType.OnlyPossession,
            ecost = like.ecost,
            eqlv = like.eqlv,
            notsmn = 1,
        };
        Say<ArtifactParam>(artifact.iname, artifact.name, artifact.expr);
        texts[typeof(ArtifactParam).GenerateLocalizedID(artifact.iname, "FLAVOR")] = artifact.flavor;
        return artifact;
    }

    private static string ToolId(Sheet.Row job) => "AF_TOOL_" + job["tool"].ToUpperInvariant();
}
