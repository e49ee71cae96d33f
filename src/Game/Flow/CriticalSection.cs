using System.Collections;

namespace VIDA;

/// <summary>
/// What the program is busy with. Screens block input while any kind is active. Sections count: entering twice needs leaving
/// twice, and each <see cref="Enter"/> its <see cref="Leave"/>, also when the work fails.
/// </summary>
public static class CriticalSection
{
    private const int NumMasks = 4;
    private static int[] mCounts = new int[32];

    public static bool IsActive => GetActive() != 0;

    public static void Enter(CriticalSections mask) => Count(mask, step: 1, edge: 1);

    public static void Leave(CriticalSections mask) => Count(mask, step: -1, edge: 0);

    public static CriticalSections GetActive()
    {
        CriticalSections active = 0;
        for (int i = 0; i < NumMasks; i++)
            if (mCounts[i] >= 1) active |= (CriticalSections)(1 << i);
        return active;
    }

    /// <summary>Forgets all sections when the program starts over.</summary>
    public static void ForceReset() => mCounts = new int[32];

    /// <summary>Ends when nothing is active any more.</summary>
    public static IEnumerator Wait()
    {
        while (IsActive) yield return WaitFor.EndOfFrame;
    }

    private static void Count(CriticalSections mask, int step, int edge)
    {
        CriticalSections changed = 0;
        for (int i = NumMasks - 1; i >= 0; i--)
        {
            var flag = (CriticalSections)(1 << i);
            if ((mask & flag) == 0) continue;
            mCounts[i] += step;
            if (mCounts[i] == edge) changed |= flag;
        }
        if (changed != 0) UIValidator.UpdateValidators(changed, GetActive());
    }
}
