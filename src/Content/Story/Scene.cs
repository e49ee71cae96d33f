using System.Text.RegularExpressions;

namespace Content.Story;

/// <summary>Turns the lines of one scene into commands, and keeps its words for the table of texts.</summary>
/// <param name="title">What the ids of its texts begin with.</param>
internal abstract partial class Scene(string script, string title)
{
    private const int LongestLine = 90;

    public string Script => script;
    public EventScript.ScriptSequence Sequence { get; protected init; } = new();
    public List<(string Id, string Words)> Texts { get; } = [];

    public void Take(string line)
    {
        if (Speech().Match(line) is { Success: true, Groups: var part })
        {
            string emotion = part["emotion"].Success ? part["emotion"].Value : "normal";
            if (!Cast.Emotions.Contains(emotion)) throw new FormatException($"Nobody can look {emotion}.");
            string text = Keep(part["words"].Value);
            Translation.TextList.Speakers[text] = $"{part["name"].Value} says{(part["shout"].Success ? " loudly" : "")}{(emotion == "normal" ? "" : ", " + emotion)}";
            Say(part["name"].Value, emotion, part["shout"].Success, text);
        }
        else if (line.StartsWith("Event", StringComparison.Ordinal))
        {
            Add(Commands.Read(line, Keep));
        }
        else if (line.Split(' ') is ["sound", var cue])
        {
            Add(new EventAction_SE { m_CueName = cue });
        }
        else if (line.Split(' ') is ["music", var mood])
        {
            Add(new EventAction_BGM { BGM = mood switch { "calm" => "BGM_0002", "tense" => "BGM_0003", "none" => "", _ => mood } });
        }
        else if (!Direct(line.Split(' ')))
        {
            throw new FormatException($"\"{line}\" is neither a line nor a direction.");
        }
    }

    public abstract void End();

    protected abstract void Say(string name, string emotion, bool shouts, string text);

    /// <summary>False for what is no direction in this kind of scene.</summary>
    protected abstract bool Direct(string[] words);

    protected bool Add(params EventAction[] actions)
    {
        Sequence.Actions.AddRange(actions);
        return true;
    }

    /// <summary>Gives words their key.</summary>
    protected string Keep(string words)
    {
        int length = words.Split('\t')[0].Length; // a voice may follow
        if (length > LongestLine) throw new FormatException($"A bubble holds {LongestLine} characters, not {length}.");
        Texts.Add(($"{title}_{Texts.Count + 1:00}".ToUpperInvariant(), words));
        return $"{Screenplay.Table}.{Texts[^1].Id}";
    }

    [GeneratedRegex(@"^(?<name>[A-Z]\w+)( (?<emotion>[a-z]+))?(?<shout>!)?: (?<words>.+)$")]
    private static partial Regex Speech();
}
