/*
 * Builds the localized sentence for a quest's bonus objective: what it asks or, when a number is
 * passed in, how far it has come. Compose chooses a branch by mission type, turns the parameter
 * string into names through the master data, and passes them to Say, which fills the text found
 * under key. The parameter is cut at commas once, on construction, and the helpers share the
 * parts. A unit, job or skill without a record doesn't stop the sentence: by type it becomes a
 * blank, the raw id or a fixed mark.
 */
using Type = VIDA.EMissionType;

namespace VIDA;

/// <summary>Puts names and numbers into the sentence of a mission.</summary>
/// <param name="done">How much of it has been done; null when the mission itself is to be said.</param>
internal readonly struct MissionSentence(QuestBonusObjective mission, string key, int? done)
{
    /// <summary>
    /// Split yields at least one part, even from an empty string, so parts[0] can be read unchecked
    /// while parts[1] needs a length test.
    /// </summary>
    private readonly string[] parts = mission.TypeParam.Split(',');

    private static MasterParam Master => GameManager.Instance.MasterParam;

    public string Compose()
    {
        // A local copy, because a lambda inside a struct can't reach the struct's own members, and
        // the skill lookup below needs the value.
        string parameter = mission.TypeParam;
        switch (mission.Type)
        {
            case Type.KillAllEnemy or Type.NoDeath or Type.NoMercenary or Type.NoNpcDeath or Type.UseMercenary or Type.MissionAllCompleteAtOnce
                or Type.OnlyHeroUnit or Type.OnlyHeroUnit_MainOnly or Type.NoAutoMode or Type.NoDeath_NoContinue or Type.OnlyAutoMode
                or Type.DefeatOne:
                return LocalizedText.Get(key);
            // One part that is no element empties the whole sentence, not just that name.
            case Type.LimitedUnitElement or Type.DefeatOne_LimitedUnitElement:
                return Elements() is { } elements ? Say(elements) : "";
            case Type.LimitedUnitID or Type.LimitedUnitID_MainOnly or Type.DefeatOne_LimitedUnitID or Type.DefeatOne_LimitedUnitID_MainOnly
                or Type.Finisher or Type.WithdrawUnit:
                return Say(UnitName(parameter) ?? "");
            // With the parameter "A, 3" the values are the name of unit A and "3"; with done = 2
            // they are the name and 2. Without a second part the number reads "X".
            case Type.TargetKillstreak:
                return Say(KnownUnitName(parts[0].Trim()), Amount("X"));
            case Type.NoTargetDeath:
                return Say(KnownUnitName(parameter.Trim()));
            case Type.BreakObjClashMax or Type.BreakObjClashMin:
                return Say(UnitName(parts[0].Trim()) ?? "", Amount("1"));
            // Must stand before the next case, which takes the same type once there is progress
            // and then puts in the raw parts instead of localized names.
            case Type.OnlyTargetArtifactType when done is null:
                return Say(Joined(static part => LocalizedText.Get("artifact_type." + part)));
            case Type.OnlyTargetArtifactType or Type.OnlyTargetArtifactType_MainOnly:
                return Say(Joined(static part => part));
            case Type.OnlyTargetJobs or Type.OnlyTargetJobs_MainOnly:
                return Say(Joined(static part => Found(() => Master.GetJobParam(part), static job => job.name) ?? part));
            case Type.OnlyTargetUnitBirthplace or Type.OnlyTargetUnitBirthplace_MainOnly or Type.DefeatOne_OnlyTargetUnitBirthplace
                or Type.DefeatOne_OnlyTargetUnitBirthplace_MainOnly:
                return Say(GameUtility.GetLocalizedBirthplace(parameter));
            case Type.OnlyTargetSex or Type.OnlyTargetSex_MainOnly or Type.DefeatOne_OnlyTargetSex or Type.DefeatOne_OnlyTargetSex_MainOnly:
                return Say(LocalizedText.Get("sys.SEX_" + parameter));
            case Type.KillstreakByUsingTargetItem:
                return Say(Master.GetItemParam(parameter)?.name ?? "");
            case Type.KillstreakByUsingTargetSkill or Type.UseTargetSkill:
                return Say(Found(() => Master.GetSkillParam(parameter), static skill => skill.name) ?? "");
            case Type.OnlyTargetUnits or Type.OnlyTargetUnits_MainOnly or Type.NoDeathTargetNpcUnits or Type.DefeatOne_OnlyTargetUnits
                or Type.DefeatOne_OnlyTargetUnits_MainOnly:
                return Say(Joined(static part => UnitName(part) ?? part));
            case Type.SurviveUnit:
                return Say(Joined(UnitNameOrId));
            case Type.KillTargetEnemy:
                return TargetEnemy();
            // The parameter is put in even when done has a number; the default branch would put in
            // the number instead.
            case Type.TotalGetTreasureCount or Type.MaxPartySize_IgnoreFriend:
                return Say(parameter);
            default:
                return done is { } number ? Say(number) : Say(parameter);
        }
    }

    /// <summary>
    /// The parameter must be exactly a unit id and a second value. This is checked before done is
    /// looked at, so a malformed one gives an empty sentence for progress too, and an unknown unit
    /// is logged in both cases.
    /// </summary>
    private string TargetEnemy()
    {
        if (parts.Length != 2)
        {
            DebugUtility.LogError($"[{mission.Type}]には不正な条件値が入力されています");
            return "";
        }
        string name = UnitNameOrId(parts[0]);
        return done is { } number ? Say(number) : Say(name, parts[1]);
    }

    private string Say(params object[] values) => LocalizedText.Get(key, values);

    /// <summary>What has been done, or what is asked for.</summary>
    private object Amount(string otherwise) => done is { } number ? number : parts.Length > 1 ? parts[1].Trim() : otherwise;

    private string Joined(Func<string, string> text) => string.Join(", ", parts.Select(text));

    /// <summary>
    /// Null as soon as one part fails to parse. Digits parse as well as names, so "3" asks for the
    /// text sys.UNIT_ELEMENT_3.
    /// </summary>
    private string? Elements()
    {
        var names = new List<string>();
        foreach (string part in parts)
        {
            if (!Enum.TryParse(part, ignoreCase: true, out EElement element)) return null;
            names.Add(LocalizedText.Get($"sys.UNIT_ELEMENT_{(int)element}"));
        }
        return string.Join(", ", names);
    }

    private string UnitNameOrId(string id)
    {
        if (UnitName(id) is { } name) return name;
        // Changes just the wording of the log entry; the id is returned either way.
        string which = done is null || mission.Type == Type.KillTargetEnemy ? "指定" : "対象";
        DebugUtility.LogError($"{mission.Type}:{which}のユニット「{id}」は存在しません。");
        return id;
    }

    private static string KnownUnitName(string id)
    {
        if (UnitName(id) is { } name) return name;
        DebugUtility.LogError($"No unit has the id {id}, which a mission names.");
        return "XXXX";
    }

    private static string? UnitName(string id) => Found(() => Master.GetUnitParam(id), static unit => unit.name);

    /// <summary>
    /// The lookup comes as a delegate so that it runs inside the try. T is inferred from the
    /// record, so a missing record of that type becomes null, while other exceptions pass through
    /// to the caller.
    /// </summary>
    private static string? Found<T>(Func<T> record, Func<T, string?> name)
    {
        try
        {
            return name(record());
        }
        catch (KeyNotFoundException<T>)
        {
            return null;
        }
    }
}
