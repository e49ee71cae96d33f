namespace VIDA;

public sealed partial class SkillMap
{
    /// <summary>One skill with all cells that it could be used from. Entries stay in the order in which they came.</summary>
    public sealed class Data(SkillData _skill)
    {
        public readonly SkillData skill = _skill;
        public readonly OrderedDictionary<int, Target> targets = [];

        public void Add(Target range) => targets[GetHash(range.pos)] = range;

        public Target? Get(int x, int y) => targets.GetValueOrDefault(GetHash(x, y));

        public Score[] GetScores(int x, int y) => [.. targets.Values.Select(target => target.Get(x, y)).OfType<Score>()];

        public bool IsRange(int x, int y) => targets.Values.Any(target => target.IsRange(x, y));

        public bool IsAttackRange(int x, int y) => targets.Values.Any(target => target.IsAttackRange(x, y));
    }

    /// <summary>A cell to stand on, with all cells to aim at from there.</summary>
    public sealed class Target
    {
        public IntVector2 pos;
        public readonly OrderedDictionary<int, Score> scores = [];

        public void Add(Score score) => scores[GetHash(score.pos)] = score;

        public Score? Get(int x, int y) => scores.GetValueOrDefault(GetHash(x, y));

        public bool IsRange(int x, int y) => scores.ContainsKey(GetHash(x, y));

        public bool IsAttackRange(int x, int y) => scores.Values.Any(score => score.IsAttackRange(x, y));
    }

    /// <summary>A cell to aim at, the cells that would be hit and the forecast.</summary>
    public sealed class Score(int _x, int _y, int _w, int _h)
    {
        public int priority;
        public IntVector2 pos = new() { x = _x, y = _y };
        public SkillRange range = new(_w, _h);
        public LogSkill? log;

        public bool IsAttackRange(int x, int y) => range.Get(x, y);
    }
}
