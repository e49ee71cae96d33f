using VIDA;

namespace Bench;

/// <summary>Master data of the sample world: filled from its file, then asked.</summary>
internal static class MasterBench
{
    public static void Run()
    {
        var files = new GameManager.MasterDataInBinary().Load(serialized: true, encrypted: false);
        Measure.Time("master data loads", 100, 5, () =>
        {
            GameManager.Instance.mMasterParam = new MasterParam();
            if (GameManager.Instance.ReloadMasterData(files).Exception is { } e) throw e;
        });

        var master = GameManager.Instance.MasterParam;
        string[] skills = [.. master.GetAllUnits().Select(static unit => unit.leader_skills![0]).Where(static skill => !string.IsNullOrEmpty(skill))];
        var plain = skills.Distinct().ToDictionary(static skill => skill, skill => master.GetSkillParam(skill));
        Measure.Time("10,000 look-ups of skills", 1, 50, () =>
        {
            for (int i = 0; i < 10_000; i++) master.GetSkillParam(skills[i % skills.Length]);
        }, ("a dictionary", () =>
        {
            for (int i = 0; i < 10_000; i++) plain.GetValueOrDefault(skills[i % skills.Length]);
        }));
    }
}
