using System.Globalization;

namespace VIDA;

// Cells and conditions on health, as triggers write them down.
public partial class EventScript
{
    public static IntVector2 ConvToIntVector2Grid(string? str_grid)
    {
        string[] parts = (str_grid ?? "").Split(',');
        return new(Number(parts[0]), Number(parts.ElementAtOrDefault(1)));
    }

    public static string ConvToStringGrid(IntVector2 iv_grid) => FormattableString.Invariant($"{iv_grid.x},{iv_grid.y}");

    public static cRestHP ConvToObjectRestHP(string? str_rest_hp) => new()
    {
        mCondLists = [.. (str_rest_hp ?? "").Split(',').Select(static entry => entry.Split('-')).Where(static parts => parts.Length >= 3)
            .Select(static parts => new cRestHP.Cond(Number(parts[0]), Number(parts[1]), Number(parts[2])))],
    };

    public static string ConvToStringRestHP(cRestHP? rest_hp) =>
        string.Join(',', rest_hp?.mCondLists.Select(static c => FormattableString.Invariant($"{(int)c.mComp}-{c.mVal}-{(int)c.mCalc}")) ?? []);

    private static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;

    public class cRestHP
    {
        public List<Cond> mCondLists = [];

        public enum CompType
        {
            EQUAL = 0,
            NOT_EQUAL = 1,
            GREATER = 2,
            GREATER_EQUAL = 3,
            LESS = 4,
            LESS_EQUAL = 5,
            MAX = 6,
        }

        public enum CalcType
        {
            SCALE = 0,
            FIXED = 1,
            MAX = 2,
        }

        public bool Passes(int percentage, long health) => mCondLists.TrueForAll(c => c.Passes(c.mCalc == CalcType.SCALE ? percentage : health));

        public class Cond(int comp, int val, int calc)
        {
            public readonly CompType mComp = comp is >= 0 and < (int)CompType.MAX ? (CompType)comp : CompType.EQUAL;
            public readonly int mVal = val;
            public readonly CalcType mCalc = calc == (int)CalcType.FIXED ? CalcType.FIXED : CalcType.SCALE;

            public bool Passes(long value) => mComp switch
            {
                CompType.EQUAL => value == mVal,
                CompType.NOT_EQUAL => value != mVal,
                CompType.GREATER => value > mVal,
                CompType.GREATER_EQUAL => value >= mVal,
                CompType.LESS => value < mVal,
                _ => value <= mVal,
            };
        }
    }
}
