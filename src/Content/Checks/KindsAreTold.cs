namespace Content.Checks;

/// <summary>
/// Each kind of star has its sentence, and each condition its names. The game puts their keys together, so nobody else would miss a text before players
/// read its key.
/// </summary>
internal sealed class KindsAreTold : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        var keys = Enum.GetValues<EMissionType>().SelectMany(KeysOf)
            .Concat(Enum.GetNames<EUnitCondition>().Select(static name => "quest.COND_" + name))
            .Concat(Unit.StrNameUnitConds).Concat(Unit.StrDescUnitConds);
        foreach (var table in keys.Distinct().GroupBy(static key => key.Split('.')[0]))
        {
            string file = TextsExist.Tables + table.Key;
            if (!content.Files.Contains(file + ".txt")) continue; // a world without texts
            var known = TextsExist.IdsOf(file);
            foreach (string key in table.Where(key => !known.Contains(key[(table.Key.Length + 1)..]))) report.Error(file, $"lacks {key}, for which the game asks");
        }
    }

    /// <summary>A few kinds have another sentence for 0, and what counts across battles tells how far it is.</summary>
    private static IEnumerable<string> KeysOf(EMissionType type)
    {
        bool counts = QuestBonusObjective.GetTowerQuestMissionTypeAttribute(type) is { } mark && mark.ProgressJudgeType != QuestMissionProgressJudgeType.NotSupport;
        foreach (string parameter in new[] { "1", "0" })
        {
            string key = GameUtility.GetQuestMissionTextID(new QuestBonusObjective { Type = type, TypeParam = parameter });
            if (!key.Contains('.')) key = "sys." + key; // no key was chosen for it
            yield return key;
            if (!counts) continue;
            yield return key + QuestBonusObjective.TXT_ID_SUFFIX_PROGRESS;
            yield return key + QuestBonusObjective.TXT_ID_SUFFIX_PROGRESS_OK;
            yield return key + QuestBonusObjective.TXT_ID_SUFFIX_PROGRESS_NG;
        }
    }
}
