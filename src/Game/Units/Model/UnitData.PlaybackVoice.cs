/*
 * Builds the list of voice lines that can be played for a unit, with title, lock state and unlock
 * text. Init passes each cue to LineOf, which drops those it cannot title, looks up the condition
 * of the rest and compares them with the cue names saved under the unit's unique ID. The level and
 * job checks read the unit that Init stored, so Init has to come first. Cleanup releases the voice
 * but leaves the list.
 */
namespace VIDA;

public partial class UnitData
{
    /// <summary>What a line needs to be heard, and which lines need it.</summary>
    private static readonly (string Key, string[] Cues)[] CONDITIONS_TARGET_NAMES =
    [
        ("UNIT_JOB_MASTER1", ["voice_0017", "voice_0018", "voice_0019"]),
        ("UNIT_LEVEL85",
        [
            "chara_0002", "chara_0003", "chara_0004", "chara_0005", "chara_0006", "chara_0007", "chara_0008", "chara_0009", "chara_0010",
            "chara_0011",
        ]),
        ("UNIT_LEVEL75", ["sys_0001", "sys_0002", "sys_0003", "sys_0033", "sys_0035", "sys_0046", "sys_0047", "sys_0050"]),
        ("UNIT_LEVEL65",
            ["sys_0009", "sys_0013", "sys_0015", "sys_0017", "sys_0019", "sys_0023", "sys_0024", "sys_0026", "sys_0028"]),
    ];

    /// <summary>One line of a unit.</summary>
    public partial class UnitVoiceCueInfo
    {
        public CueInfo cueInfo;
        public string voice_name; // its title
        public bool has_conditions;
        /// <summary>
        /// Set when the conditions are unmet and the cue is not among the saved names, so a line
        /// once saved stays open.
        /// </summary>
        public bool is_locked;
        /// <summary>
        /// Set when the conditions are met but the cue is not yet among the saved names.
        /// </summary>
        public bool is_new;
        public string unlock_conditions_text = "";
        public int number;
    }

    /// <summary>Which lines of a unit the player has unlocked, as the settings keep it.</summary>
    public partial class Json_PlaybackVoiceData
    {
        public int playback_voice_unlocked;
        /// <summary>
        /// Full cue names, prefix included, unlike the shortened names in the conditions table.
        /// </summary>
        public List<string> cue_names = [];
    }

    /// <summary>The lines of a unit that the player can listen to: of the character, of battles, of the system, and others.</summary>
    public partial class UnitPlaybackVoiceData
    {
        /// <summary>
        /// The position is the sort group: chara and voice share 0, battle is 1, sys is 2, and
        /// other kinds get 3.
        /// </summary>
        private static readonly string[][] Kinds = [["chara", "voice"], ["battle"], ["sys"]];

        private UnitData unit;
        private MySound.Voice? voice;
        private List<UnitVoiceCueInfo> voice_cue_list = [];

        public MySound.Voice? Voice => voice;
        public List<UnitVoiceCueInfo> VoiceCueList => voice_cue_list;

        public void Init(UnitData unit, MySound.Voice? voice, CueInfo[] cues, string voiceName)
        {
            this.unit = unit;
            this.voice = voice;
            voice_cue_list = [];
            try
            {
                var unlocked = PlayerPrefsUtility.GetRecord<Json_PlaybackVoiceData>(unit.UniqueID.ToString())?.cue_names;
                // The list is assigned only once every cue has been read, so an exception on one
                // of them leaves it empty.
                voice_cue_list = [.. cues.Select(cue => LineOf(cue, unlocked)).OfType<(int Group, UnitVoiceCueInfo Line)>()
                    .OrderBy(entry => entry.Group).ThenBy(entry => entry.Line.number).Select(entry => entry.Line)];
            }
            catch (Exception e)
            {
                DebugUtility.LogException(e);
            }
        }

        /// <summary>
        /// A cue that a condition does not list passes that check, so only the conditions naming it
        /// can fail it, besides the general unlock check.
        /// </summary>
        public bool CheckConditions(UnitData unit, string cueName) => unit.CheckUnlockPlaybackVoice()
            && CheckConditionsUnitLevel(cueName, 85)
            && CheckConditionsUnitLevel(cueName, 75)
            && CheckConditionsUnitLevel(cueName, 65)
            && CheckConditionsJobMaster1(cueName);

        /// <summary>
        /// The level is part of the key: 85 looks up UNIT_LEVEL85. A level without an entry in the
        /// table demands nothing.
        /// </summary>
        public bool CheckConditionsUnitLevel(string cueName, int level) => !Needs("UNIT_LEVEL" + level, cueName) || unit.Lv >= level;

        public bool CheckConditionsJobMaster1(string cueName) =>
            !Needs("UNIT_JOB_MASTER1", cueName) || unit.PresentJobs.Any(job => job.CheckJobMaster());

        public string GetUnlockConditionsText(string? key) => key switch
        {
            "UNIT_LEVEL85" => LevelText(85),
            "UNIT_LEVEL75" => LevelText(75),
            "UNIT_LEVEL65" => LevelText(65),
            "UNIT_JOB_MASTER1" => LocalizedText.Get("sys.UNLOCK_CONDITIONS_PLAYBACK_UNITVOICE_FORMAT_JOB_MASTER"),
            _ => "",
        };

        public bool ContainsArray(string[] array, string target) => array.Contains(target);

        public void SetConditions(string cueName, UnitVoiceCueInfo info)
        {
            // Without a match, Find returns a default tuple whose Key is null, which gives
            // has_conditions false and an empty text.
            var key = Array.Find(CONDITIONS_TARGET_NAMES, condition => ContainsArray(condition.Cues, cueName)).Key;
            info.has_conditions = key != null;
            info.unlock_conditions_text = GetUnlockConditionsText(key);
        }

        public void Cleanup()
        {
            voice?.StopAll(fadeOut: true);
            voice?.Cleanup();
            // Dropping the reference makes a second call do nothing.
            voice = null;
        }

        /// <summary>Sounds without a title are no lines.</summary>
        private (int Group, UnitVoiceCueInfo Line)? LineOf(CueInfo cue, List<string>? unlocked)
        {
            // Only the last two parts count: a cue named x_chara_0002 becomes chara_0002 and takes
            // its title from playback_list.CHARA_0002.
            var parts = cue.Name.Split('_');
            if (parts.Length < 2) return null;
            var (kind, serial) = (parts[^2], parts[^1]);
            var name = kind + "_" + serial;
            var title = LocalizedText.Get("playback_list." + name.ToUpperInvariant(), out var found);
            if (!found) return null;

            // The last part of a titled cue must be a number, since int.Parse throws otherwise;
            // 0010 becomes 10 and sorts after 9.
            var line = new UnitVoiceCueInfo { cueInfo = cue, voice_name = title, number = int.Parse(serial) };
            SetConditions(name, line);
            if (line.has_conditions)
            {
                var met = CheckConditions(unit, name);
                var known = unlocked?.Contains(cue.Name) == true;
                line.is_locked = !met && !known;
                line.is_new = met && !known;
            }
            var group = Array.FindIndex(Kinds, kinds => kinds.Contains(kind));
            return (group < 0 ? Kinds.Length : group, line);
        }

        private static bool Needs(string key, string cueName) =>
            Array.Find(CONDITIONS_TARGET_NAMES, condition => condition.Key == key).Cues?.Contains(cueName) == true;

        private static string LevelText(int level) => LocalizedText.Get("sys.UNLOCK_CONDITIONS_PLAYBACK_UNITVOICE_FORMAT_UNIT_LV", level);
    }
}
