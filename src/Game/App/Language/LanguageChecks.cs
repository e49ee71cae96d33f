/*
 * Lets a graph branch on the configured language. Both nodes compare it with their own Language
 * field through IsChosen: the first answers true or false, while the second fires the pin of that
 * language or, if another is set, nothing.
 */
namespace VIDA;

[NodeType("System/CheckLanguage", DefaultNodeColor)]
[Pin(PIN_ID_IN, "CheckFlag", PinTypes.Input)]
[Pin(PIN_ID_TRUE, "True", PinTypes.Output)]
[Pin(PIN_ID_FALSE, "False", PinTypes.Output)]
public class FlowNode_CheckLanguage : FlowNode
{
    public const int PIN_ID_IN = 1;
    public const int PIN_ID_TRUE = 2;
    public const int PIN_ID_FALSE = 3;

    public GameUtility.LanguageEnum Language;

    public override void OnActivate(int pinID) => ActivateOutputLinks(IsChosen(Language) ? PIN_ID_TRUE : PIN_ID_FALSE);

    /// <summary>
    /// The switch is evaluated before the comparison. A language without an arm gives null, which
    /// no configured code equals.
    /// </summary>
    internal static bool IsChosen(GameUtility.LanguageEnum language) => GameUtility.Config_Language == language switch
    {
        GameUtility.LanguageEnum.English => GameUtility.Lang_en,
        GameUtility.LanguageEnum.French => GameUtility.Lang_fr,
        GameUtility.LanguageEnum.German => GameUtility.Lang_de,
        GameUtility.LanguageEnum.Spanish => GameUtility.Lang_es,
        _ => null,
    };
}

[NodeType("System/CheckLanguages", DefaultNodeColor)]
[Pin(PIN_ID_IN, "CheckFlag", PinTypes.Input)]
[Pin(PIN_ID_English, "English", PinTypes.Output)]
[Pin(PIN_ID_French, "French", PinTypes.Output)]
[Pin(PIN_ID_German, "German", PinTypes.Output)]
[Pin(PIN_ID_Spanish, "Spanish", PinTypes.Output)]
public class FlowNode_CheckLanguages : FlowNode
{
    public const int PIN_ID_IN = 1;
    public const int PIN_ID_English = 2;
    public const int PIN_ID_French = 3;
    public const int PIN_ID_German = 4;
    public const int PIN_ID_Spanish = 5;

    public GameUtility.LanguageEnum Language;

    public override void OnActivate(int pinID)
    {
        // The pins must follow the order of LanguageEnum: a value of 0 leads to pin 2, English,
        // and 2 leads to pin 4, German.
        if (FlowNode_CheckLanguage.IsChosen(Language)) ActivateOutputLinks(PIN_ID_English + (int)Language);
    }
}
