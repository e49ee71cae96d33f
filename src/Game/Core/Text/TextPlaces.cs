using System.Text.RegularExpressions;

namespace VIDA;

/// <summary>Where the game puts values into a text: "{0}", "{0:N0}", or "{0:once|# times}", of which the value chooses one.</summary>
public static partial class TextPlaces
{
    /// <summary>Finds them. The first group is the value's number, the second its format.</summary>
    [GeneratedRegex(@"\{(\d+)(?:,-?\d+)?(?::([^{}]*))?\}")]
    public static partial Regex All();

    /// <summary>The forms of a word that the value of this place chooses from; a single one where there is no choice.</summary>
    public static string[] Forms(Match place) => place.Groups[2].Value.Split('|');
}
