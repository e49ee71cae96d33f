namespace VIDA;

/// <summary>The text table "help" as a list of topics in categories. Both count from 0 here, and from 1 in the table.</summary>
internal static class HelpTopics
{
    public static int Count => Number("help.MENU_NUM");
    public static int CategoryCount => Number("help.MENU_L_NUM");

    public static string CategoryName(int category) => LocalizedText.Get("help.MENU_CATE_NAME_" + (category + 1));
    public static string Label(int topic) => LocalizedText.Get("help.MENU_" + (topic + 1));
    public static string? Title(int topic) => Find("help.MAIN_TITLE_" + (topic + 1));
    public static string? Text(int topic) => Find("help.MAIN_TEXT_" + (topic + 1));

    /// <summary>The first sentence of its text.</summary>
    public static string Beginning(int topic) => Text(topic) is { } text && text.IndexOf('.') is > 0 and var end ? text[..(end + 1)] : "";

    public static IEnumerable<int> Of(int category) => Enumerable.Range(0, Count).Where(topic => Belongs(topic, category));

    public static int FirstOf(int category) => Of(category).FirstOrDefault();

    /// <summary>The topics of a category follow each other; the next category begins at the first that doesn't.</summary>
    public static int[] CountByCategory()
    {
        int[] counts = new int[CategoryCount];
        for (int category = 0, topic = 0, all = Count; category < counts.Length; category++)
            for (; topic < all && Belongs(topic, category); topic++) counts[category]++;
        return counts;
    }

    private static bool Belongs(int topic, int category) => Find("help.MENU_CATE_" + (topic + 1)) == CategoryName(category);

    private static int Number(string key) => int.TryParse(Find(key), out int number) ? number : 0;

    private static string? Find(string key) => LocalizedText.Get(key, out bool found) is { Length: > 0 } text && found ? text : null;
}
