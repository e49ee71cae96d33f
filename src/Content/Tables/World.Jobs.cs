namespace Content.Tables;

// Jobs with their ranks, and the equipment that ranks ask for.
public sealed partial class World
{
    public const int LastRank = 11;
    private const string Former = "SETTER", Higher = "MOSAICIST";

    private readonly Dictionary<string, Sheet.Row> jobs = Sheet.Read("Jobs").Rows.ToDictionary(static row => row["id"]);
    private readonly List<Sheet.Row> makes = Sheet.Read("Makes").Rows;
    private readonly List<Sheet.Row> pieces = Sheet.Read("Equipment").Rows;

    private void AddJobs()
    {
        Master.Job = [.. jobs.Values.Select(row => Job(row))];
        foreach (var job in Master.Job) Describe(job);
    }

    /// <summary>Who began as a Setter and has reached its last rank may begin anew as something better.</summary>
    private void AddHigherJobs()
    {
        const int Lead = 20;
        var job = Job(jobs[Former], Higher);
        job.name = "Mosaicist";
        job.origin = "JB_" + Former; // a Setter's artifacts still fit
        job.expr = job.desc_ch = "A Setter who sees the whole picture. Begins anew, keeps all abilities and grows further.";
        job.hp += Lead;
        job.atk += Lead;
        job.def += Lead;
        job.dex += Lead;
        Master.Job = [.. Master.Job, job];
        Describe(job);
        Master.JobSet = [.. Master.JobSet, .. units.Where(static unit => unit.List("jobs")[0] == Former).Select(unit => new JSON_JobSetParam
        {
            iname = JobSetId(unit, Higher), job = job.iname, target_unit = "UN_V2_" + unit["id"], cjob = JobSetId(unit, Former), ljob1 = "JB_" + Former, llv1 = LastRank,
        })];
    }

    private void Describe(JSON_JobParam job)
    {
        string prefix = $"VIDA_{nameof(JobParam)}_{job.iname}";
        texts[$"{prefix}_NAME"] = job.name;
        texts[$"{prefix}_CHARADESC"] = job.desc_ch;
        texts[$"{prefix}_OTHERDESC"] = job.desc_ot;
    }

    private JSON_JobParam Job(Sheet.Row row, string? iname = null)
    {
        string id = row["id"];
        var own = abilities.FindAll(ability => ability.iname.StartsWith($"AB_{id}_"));
        string[] actions = Of(static slot => slot == EAbilitySlot.Action), others = Of(static slot => slot != EAbilitySlot.Action);
        return new JSON_JobParam
        {
            iname = "JB_" + (iname ?? id),
            name = row["name"],
            expr = row["about"],
            mdl = id.ToLowerInvariant(),
            wepmdl = row["tool"],
            artifact = ToolId(row),
            buki = row["tool"],
            pet = row.Find("pet") ?? "",
            is_riding = row.Find("rides") is null ? 0 : 1,
            type = (int)row.Enum<JobTypes>("type"),
            role = (int)row.Enum<RoleTypes>("role"),
            jmov = row.Int("mov"),
            jjmp = row.Int("jmp"),
            atkskl = attacks[id],
            fixabl = actions[0],
            ai = row["type"] is "Healer" or "Supporter" ? "SUPPORT" : row["role"] == "Kouei" ? "RANGED" : "CHARGE",
            master = Passive("SK_TALENT_" + (iname ?? id), [row["talent"]], row, flat: false),
            desc_ch = row["about"],
            desc_ot = $"Weapon: {row["tool"]}.",
            hp = row.Int("hp"),
            mp = row.Int("mp"),
            atk = row.Int("atk"),
            def = row.Int("def"),
            mag = row.Int("mag"),
            mnd = row.Int("mnd"),
            dex = row.Int("dex"),
            spd = row.Int("spd"),
            cri = row.Int("cri"),
            luk = row.Int("luk"),
            avoid = row.Int("avoid"),
            inimp = -50,
            mov_type = (int)row.Enum<eMovType>("goes"),
            buff = row.Find("grows") is { } grows ? Buff("BF_GROWS_" + (iname ?? id), [grows], row, flat: true, growth: LastRank) : "",
            ranks = [.. Enumerable.Range(0, LastRank + 1).Select(rank => Rank(rank, others[0], others[1], actions[1]))],
        };

        string[] Of(Predicate<EAbilitySlot> kind) => [.. own.Where(ability => kind((EAbilitySlot)ability.slot)).Select(static ability => ability.iname)];
    }

    /// <summary>What always works comes first, then an answer to blows, and late a second craft. Anything else that a job knows comes in other ways.</summary>
    private JSON_JobRankParam Rank(int rank, string support, string reaction, string craft)
    {
        string[] equips = [.. pieces.Select(piece => EquipId(piece, makes[rank / 2]))];
        return new JSON_JobRankParam
        {
            eqid1 = equips[0],
            eqid2 = equips[1],
            eqid3 = equips[2],
            eqid4 = equips[3],
            eqid5 = equips[4],
            eqid6 = equips[5],
            learn1 = rank switch { 3 => support, 6 => reaction, 9 => craft, _ => "" },
        };
    }

    private static string EquipId(Sheet.Row piece, Sheet.Row make) => $"IT_{piece["piece"]}_{make["make"]}";
}
