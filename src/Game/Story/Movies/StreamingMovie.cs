using System.Collections;
using Jx;

namespace VIDA;

/// <summary>Shows one film at a time over the whole screen, and tells its caller when it is over.</summary>
public class StreamingMovie : MonoSingleton<StreamingMovie>
{
    private readonly List<MySound.VolumeHandle> silences = [];
    private bool playing;

    public enum eSkipType
    {
        Normal = 0,
        ForceSkip = 1,
        NoSkip = 2,
    }

    public static bool IsPlaying => GetInstanceDirect().OrNull() is { playing: true };

    /// <summary>The caller is not to offer the film again.</summary>
    public bool IsNotReplay { get; set; }

    /// <summary>Films come in the player's language.</summary>
    public static string MakePlatformMoviePath(string fileName) => fileName[(fileName.LastIndexOf('/') + 1)..] + "_" +
        GameUtility.Config_Language switch { "french" => "fr", "german" => "de", "spanish" => "es", _ => "en" } + ".mp4";

    /// <summary>False while another one plays.</summary>
    public bool Play(string fileName, Action<bool>? finished, string? template = null, eSkipType skip = eSkipType.Normal)
    {
        if (playing) return false;
        (playing, IsNotReplay, Enabled) = (true, false, true);
        StartTask(PlayAsync(MakePlatformMoviePath(fileName), finished, string.IsNullOrEmpty(template) ? "UI/FullScreenMovie" : template, skip));
        return true;
    }

    /// <summary>The game's music and voices are silent until the film is over. The film's own music doesn't go through them.</summary>
    public void StopSound()
    {
        silences.AddRange([new(MySound.EType.BGM), new(MySound.EType.JUKE_BGM), new(MySound.EType.VOICE)]);
        silences.ForEach(static silence => silence.SetVolume(0, 0));
    }

    /// <summary>The sound comes back, also if the game returns to the title amid a film.</summary>
    protected override void Release()
    {
        silences.ForEach(static silence => silence.Discard());
        silences.Clear();
    }

    private IEnumerator PlayAsync(string path, Action<bool>? finished, string template, eSkipType skip)
    {
        yield return WaitFor.EndOfFrame;
        var window = AssetManager.Load<GameObject>(template) is { } loaded ? Objects.Copy(loaded) : null;
        if (window?.InChildren<FlowNode_MediaPlayerController>() is { } controller && window.InChildren<FlowNode_MediaPlayerDispatchFinishEvent>() is { } end)
        {
            bool over = false;
            end.onEnd += () => over = true;
            controller.SkipType = skip;
            controller.SetVolume(GameUtility.Config_MusicVolume);
            controller.Load(path);
            while (!over && window) yield return null;
        }
        else
        {
            EngineLog.Error($"'{template}' can't show films.");
        }
        Objects.Destroy(window);
        Release();
        playing = false;
        finished?.Invoke(IsNotReplay);
    }
}

/// <summary>Here the graph of a film's window says that the film is over.</summary>
[NodeType("MediaPlayer/DispatchFinishEvent")]
[Pin(0, "Input", PinTypes.Input)]
[Pin(10, "Output", PinTypes.Output)]
public class FlowNode_MediaPlayerDispatchFinishEvent : FlowNode
{
    public event Action? onEnd;

    public override void OnActivate(int pinID)
    {
        onEnd?.Invoke();
        ActivateOutputLinks(10);
    }
}
