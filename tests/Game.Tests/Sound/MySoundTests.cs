namespace VIDA.Tests.Sound;

public class MySoundTests : GameTest
{
    public MySoundTests()
    {
        Jx.MonoSingleton<MySound>.Revive();
        foreach (string sheet in (string[])["BGM_0001", "BGM_0002", "JIN_0005", "VO_suzu", "SE"])
        {
            string cue = sheet switch { "SE" => "SE_0002", "VO_suzu" => "suzu_hello", _ => sheet };
            var (table, waves) = CueFile.Write(new CueDraft(1, cue, 8000, 1, new short[4000]) { Loop = sheet.StartsWith("BGM") ? (0, 4000) : null });
            string file = Path.Combine(Paths.Cache, sheet);
            Directory.CreateDirectory(Paths.Cache);
            File.WriteAllBytes(file + ".acb", table);
            File.WriteAllBytes(file + ".awb", waves);
        }
        Paths.Data = Path.GetFullPath(Paths.Cache + "/..");
        Directory.Move(Paths.Cache, Paths.Streaming);
    }

    [Fact]
    public void The_next_piece_begins_when_the_last_has_faded()
    {
        var sound = MySound.Instance;
        sound.PlayBGM("0001");
        Frame();
        Assert.Equal(["BGM_0001"], Heard());

        sound.PlayBGM("BGM_0002");
        sound.PlayBGM("BGM_0002");
        Frame(5);
        Assert.Equal(["BGM_0001"], Heard());
        Frame(7);
        Assert.Equal(["BGM_0002"], Heard());

        sound.StopBGM();
        Frame(12);
        Assert.Empty(Heard());
        Assert.Equal(-1, sound.PlayingBGMTime);
    }

    [Fact]
    public void A_piece_from_the_jukebox_goes_on_as_loud_as_music_is_elsewhere()
    {
        var sound = MySound.Instance;
        GameUtility.Config_JukeboxVolume = 0;
        sound.PlayBGMJukebox("0001", null, 0, false);
        Frame(2);
        Assert.Equal(0, Loudness());
        sound.PlayBGM("0001");
        Frame(15);
        Assert.Equal(GameUtility.Config_MusicVolume, Loudness(), 3);
    }

    [Fact]
    public void A_jingle_s_table_goes_with_its_sound()
    {
        MySound.Instance.PlayJingle("0005");
        Frame();
        Assert.NotNull(SoundDevice.Find("JIN_0005"));
        Frame(10);
        Assert.Null(SoundDevice.Find("JIN_0005"));
    }

    [Fact]
    public void A_node_that_played_often_lets_go_of_its_table_when_it_goes()
    {
        var node = new GameObject().Add<FlowNode_PlaySE>();
        (node.sheetName, node.cueID, node.FadeOutOnDestroy) = ("JIN_0005", "JIN_0005", true);
        for (int i = 0; i < 3; i++) node.OnActivate(100);
        Frame();
        Assert.NotNull(SoundDevice.Find("JIN_0005"));
        Objects.Destroy(node.GameObject);
        Frame(10);
        Assert.Null(SoundDevice.Find("JIN_0005"));
    }

    [Fact]
    public void The_quietest_wish_counts_until_it_is_given_up()
    {
        MySound.Instance.PlayBGM("0001");
        var (film, story) = (new MySound.VolumeHandle(MySound.EType.BGM), new MySound.VolumeHandle(MySound.EType.BGM));
        film.SetVolume(0.25f, 0);
        story.SetVolume(0.5f, 0);
        Frame(2);
        float full = GameUtility.Config_MusicVolume;
        Assert.Equal(0.25f * full, Loudness(), 3);
        film.Discard();
        Frame(15);
        Assert.Equal(0.5f * full, Loudness(), 3);
    }

    [Fact]
    public void Beside_a_film_there_is_no_other_music()
    {
        Jx.MonoSingleton<StreamingMovie>.Revive();
        MySound.Instance.PlayBGM("0001");
        Frame(2);
        float before = Loudness();
        Assert.True(StreamingMovie.Instance.Play("a film that nobody has made", null)); // so it is over at once
        StreamingMovie.Instance.StopSound();
        Frame();
        Assert.Equal(0, Loudness());
        Frame(15);
        Assert.Equal(before, Loudness(), 3);
    }

    [Fact]
    public void Voices_find_their_lines()
    {
        var voice = new MySound.Voice("suzu");
        voice.Play("hello");
        Assert.True(voice.IsPlaying, string.Join("\n", Log));
        Assert.True(MySound.Voice.IsCueSheetPlaying("suzu"));
        MySound.Instance.PlaySEOneShot("0002");
        MySound.Instance.PlaySEOneShot("");
        Assert.Equal(["Warning: [Warning][MySound] NO CueID!"], Log.Where(static line => line.Contains("MySound") && line.StartsWith("Warning")));
    }

    [Fact]
    public void A_voice_costs_nothing_while_it_is_silent()
    {
        var voice = new MySound.Voice("suzu");
        for (int i = 0; i < 2; i++)
        {
            voice.Play("hello");
            Assert.True(voice.IsPlaying);
            Frame(10);
            Assert.Empty(Objects.All<CueSource>());
        }
        voice.StopAll();
        voice.Play("hello");
        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void The_list_of_a_unit_s_lines_closes_without_cutting_the_line_short()
    {
        var lines = new UnitData.UnitPlaybackVoiceData();
        lines.Init(new UnitData(), new MySound.Voice("suzu"), [], "");
        lines.Voice!.Play("hello");
        Frame();
        lines.Cleanup();
        Frame(2);
        Assert.Equal(["VO_suzu"], Heard());
        Frame(20);
        Assert.Null(SoundDevice.Find("VO_suzu"));
    }

    [Fact]
    public void A_speaker_s_table_goes_with_the_bubble_also_after_lines_that_were_cut_off()
    {
        var bubble = new GameObject("Bubble", typeof(RectTransform)).Add<EventDialogBubbleCustom>();
        for (int i = 0; i < 3; i++)
        {
            (bubble.VoiceSheetName, bubble.VoiceCueName) = ("VO_suzu", "suzu_hello");
            bubble.SetBody("");
            if (i == 1) bubble.StopVoice();
        }
        Frame();
        Assert.NotNull(SoundDevice.Find("VO_suzu"));
        Objects.Destroy(bubble.GameObject);
        Frame(20);
        Assert.Null(SoundDevice.Find("VO_suzu"));
    }

    [Fact]
    public void Music_makes_room_for_a_jingle()
    {
        MySound.Instance.PlayBGM("0001");
        Frame(2);
        float full = Loudness();
        MySound.Instance.PlayJingle("0005");
        Frame(4);
        Assert.True(Sources().Single(static source => source.Sheet == "BGM_0001").Volume < full / 2);
        Frame(20);
        Assert.Equal(full, Loudness(), 3);
    }

    private static IEnumerable<string> Heard() => Sources().Select(static source => source.Sheet);
    private static float Loudness() => Sources().Single().Volume;
    private static IEnumerable<CueSource> Sources() => Objects.All<CueSource>().Where(static source => source.Status == CueStatus.Playing);
}
