namespace VIDA;

/// <summary>
/// An exchange sort whose treatment of equal elements the battle relies on: it must come out the same on every machine, so no
/// other sort may take its place.
/// </summary>
public static class MySort
{
    public static void Sort<T>(IList<T> list, Comparison<T> comparison)
    {
        for (int i = 0; i < list.Count; i++)
        {
            for (int j = i + 1; j < list.Count; j++)
                if (comparison(list[i], list[j]) > 0) (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
