namespace Engine;

public enum MovieEvent
{
    MetaDataReady = 0,
    ReadyToPlay = 1,
    Started = 2,
    FirstFrameReady = 3,
    FinishedPlaying = 4,
    Closing = 5,
    Error = 6,
    SubtitleChange = 7,
    Stalled = 8,
    Unstalled = 9,
}

public enum MovieStatus
{
    Stopped = 0,
    Ready = 4,
    Playing = 5,
    Ended = 6,
}

/// <summary>
/// Plays a film into a texture. The game names films as video files; the film of that name lies under "Movies" in the
/// resources. Once played it always comes to its end, whatever of its pictures and sounds is missing.
/// </summary>
public sealed class MoviePlayer : Component
{
    public bool AutoStart;
    public float Volume = 1;

    private readonly Queue<MovieEvent> news = [];
    private Film? film;
    private RenderTexture? picture;
    private CueSource? music;
    private Material? copy;
    private float time;

    /// <summary>What happened, and the number of an error or 0. Comes with the next frame.</summary>
    public event Action<MoviePlayer, MovieEvent, int>? Happened;

    /// <summary>The open film as it was named, or "".</summary>
    public string Path { get; private set; } = "";
    public MovieStatus Status { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>Films lie on the disk, so they never wait for more.</summary>
    public bool IsBuffering => false;
    public double TimeMs => time * 1000;
    public double DurationMs => film is null ? 0 : film.Seconds * 1000;
    public Texture? Texture => picture;

    /// <summary>The words to show with the picture.</summary>
    public string Subtitle { get; private set; } = "";

    /// <summary>Opens a film by path or address; false when there is none of that name.</summary>
    public bool Open(string path, bool autoStart)
    {
        Close();
        film = Resources.Load<Film>("Movies/" + System.IO.Path.GetFileNameWithoutExtension(path));
        if (film is null) return false;
        Path = path;
        Status = MovieStatus.Ready;
        time = 0;
        IsPaused = false;
        news.Enqueue(MovieEvent.MetaDataReady);
        news.Enqueue(MovieEvent.ReadyToPlay);
        if (autoStart || AutoStart) Play();
        return true;
    }

    public void Close()
    {
        if (film is null) return;
        Stop();
        (film, Path, Subtitle) = (null, "", "");
        Objects.DestroyNow(picture);
        picture = null;
        Happened?.Invoke(this, MovieEvent.Closing, 0);
    }

    /// <summary>Starts, or goes on after a pause.</summary>
    public void Play()
    {
        if (film is null) return;
        IsPaused = false;
        music?.Pause(false);
        if (Status == MovieStatus.Playing) return;
        if (Status == MovieStatus.Ended) time = 0;
        Status = MovieStatus.Playing;
        picture ??= new RenderTexture(Viewport.Width, Viewport.Height, 0);
        StartMusic(film.Music);
        news.Enqueue(MovieEvent.Started);
        news.Enqueue(MovieEvent.FirstFrameReady);
    }

    public void Pause()
    {
        IsPaused = true;
        music?.Pause(true);
    }

    /// <summary>Ends without a word, at the beginning.</summary>
    public void Stop()
    {
        music?.Stop();
        (time, Status) = (0, film is null ? MovieStatus.Stopped : MovieStatus.Ready);
        news.Clear();
    }

    /// <summary>Goes to a place; the length or more ends what plays.</summary>
    public void Seek(double ms) => time = Math.Clamp((float)ms / 1000, 0, film?.Seconds ?? 0);

    protected internal override void Update()
    {
        while (news.TryDequeue(out var next)) Happened?.Invoke(this, next, 0);
        if (film is null || Status != MovieStatus.Playing) return;
        if (music is not null) music.Volume = Volume;
        Show(film);
        if (time >= film.Seconds)
        {
            music?.Stop();
            Status = MovieStatus.Ended;
            Happened?.Invoke(this, MovieEvent.FinishedPlaying, 0);
        }
        else if (!IsPaused) time += Clock.UnscaledDelta;
    }

    protected internal override void OnDestroy() => Close();

    private void Show(Film film)
    {
        var (shot, since) = film.At(time);
        if (shot.Caption != Subtitle)
        {
            Subtitle = shot.Caption;
            Happened?.Invoke(this, MovieEvent.SubtitleChange, 0);
        }
        if (GraphicsCard.Present is null) return;
        copy ??= new Material(Shader.Find(Shader.Names.Pass + "BlitCopy")!) { Keywords = ["USE_COLOR"] };
        var view = Vector3.Lerp(shot.From, shot.To, since / shot.Seconds);
        float size = 1 / view.Z, light = Math.Clamp(MathF.Min(since, shot.Seconds - since) / MathF.Max(shot.Fade, 0.001f), 0, 1);
        var corner = Vector2.Clamp(new Vector2(view.X, view.Y) - new Vector2(size / 2), default, new(1 - size));
        copy.SetVector("_scaleOffset", new(size, size, corner.X, corner.Y));
        copy.SetColor("_color", new(light, light, light));
        var before = RenderTexture.Active;
        Graphics.Blit(Resources.Load<Texture2D>(shot.Picture), picture, copy);
        RenderTexture.Active = before;
    }

    private void StartMusic(string name)
    {
        if (name.Split('/') is not [var sheet, var cue]) return;
        if (SoundDevice.Find(sheet) is null) SoundDevice.Register(sheet, sheet + ".acb", sheet + ".awb");
        if (!music) music = GameObject.Add<CueSource>();
        (music!.Sheet, music.Volume) = (sheet, Volume);
        music.Play(cue);
    }
}
