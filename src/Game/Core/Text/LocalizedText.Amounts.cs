namespace VIDA;

public static partial class LocalizedText
{
    private static readonly AmountFormat Amounts = new();

    /// <summary>Writes whole numbers as all screens do. A text that wants a year or a code asks for plain digits, "{0:0}", and may name a month: "{1:MMM}".
    /// A word that follows a number has two forms: "{0} {0:gem|gems}". A "#" in them is the number: "{0:once|# times}".</summary>
    private sealed class AmountFormat : IFormatProvider, ICustomFormatter
    {
        public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : GameUtility.CultureSetting.GetFormat(formatType);

        public string Format(string? format, object? arg, IFormatProvider? formatProvider) => arg switch
        {
            _ when format?.Split('|') is [var one, var many] => (IsOne(arg?.ToString(), one, many) ? one : many).Replace("#", Format(null, arg, formatProvider), StringComparison.Ordinal),
            int or long or uint or short when string.IsNullOrEmpty(format) => Written.Number(Convert.ToInt64(arg, GameUtility.CultureSetting)),
            int and >= 1 and <= 12 and var month when format == "MMM" => GameUtility.CultureSetting.DateTimeFormat.AbbreviatedMonthGenitiveNames[month - 1],
            IFormattable value => value.ToString(format, GameUtility.CultureSetting),
            _ => arg?.ToString() ?? "",
        };

        // In French, nothing is one too ("0 gemme"), but it isn't "once".
        private static bool IsOne(string? number, string one, string many) =>
            number == "1" || number == "0" && GameUtility.Config_Language == GameUtility.Lang_fr && one.Contains('#') == many.Contains('#');
    }
}
