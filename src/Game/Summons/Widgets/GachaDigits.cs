namespace VIDA;

/// <summary>Numbers made of one picture for each place.</summary>
public static class GachaDigits
{
    private const int HighestPlace = 1_000_000;

    /// <summary>Two places, as on a clock. What doesn't fit has a 0 in front.</summary>
    public static void ShowPair(ImageArray? tens, ImageArray? ones, int value)
    {
        value = Math.Max(value, 0);
        tens.OrNull()?.ImageIndex = value < 100 ? value / 10 : 0;
        ones.OrNull()?.ImageIndex = value % 10;
    }

    /// <summary>One or two places.</summary>
    public static void ShowNumber(ImageArray? tens, ImageArray? ones, int value)
    {
        ShowPair(tens, ones, value);
        GameUtility.SetGameObjectActive(tens, value > 9);
    }

    /// <summary>Up to seven places, which are the children "num/value_1", "num/value_10" and so on.</summary>
    public static void ShowPlaces(Transform root, int value)
    {
        for (int place = 1; place <= HighestPlace; place *= 10)
        {
            if (root.Find($"num/value_{place}")?.Get<ImageArray>() is not { } digit) continue;
            digit.GameObject.SetActive(place == 1 || value >= place);
            digit.ImageIndex = value / place % 10;
        }
    }
}
