/*
 * Keeps a table of characters and their jobs, read from tab-separated text whose first line names
 * the columns. Each later row describes one job, and rows with the same ID gather under one
 * Character. Lookups load the table on first use, so callers needn't do it themselves. UnloadAll
 * empties it, and the next lookup reads it again.
 */
using System.Globalization;

namespace VIDA;

/// <summary>Knows which parts every character wears in which job.</summary>
public static class CharacterDB
{
    public const string BodyPath = "CH/BODY/";
    public const string BodyTexturePath = "CH/BODYTEX/";
    public const string HeadPath = "CH/HEAD/";
    public const string HairPath = "CH/HAIR/";
    public const string HeadAttachmentPath = "CH/HEADOPT/";
    public const string BodyAttachmentPath = "CH/BODYOPT/";

    /// <summary>The clothes of somebody without a job.</summary>
    private const string NoJob = "none";

    private static readonly string DatabasePath = "Data/CHDB";
    /// <summary>
    /// Holds one entry per ID, since ReserveCharacter alone adds to it and looks for the ID first.
    /// </summary>
    private static readonly List<Character> mCharacters = [];
    private static bool mDBLoaded;

    public static void ReloadDatabase()
    {
        UnloadAll();
        LoadDatabase();
    }

    public static void UnloadAll()
    {
        mDBLoaded = false;
        mCharacters.Clear();
    }

    /// <summary>Reads the table unless that was done, or tried, before.</summary>
    public static void LoadDatabase()
    {
        if (mDBLoaded) return;
        // Must be set before the rows are read: Read calls ReserveCharacter, which calls
        // FindCharacter and so comes back here, and would otherwise recurse without end. It also
        // means that a failed load isn't repeated until UnloadAll.
        mDBLoaded = true;
        if (AssetManager.LoadTextData(DatabasePath) is not { Length: > 0 } text)
        {
            DebugUtility.LogError("Failed to load CharacterDB");
            return;
        }
        mCharacters.Clear();
        using var reader = new StringReader(text);
        string[] header = (reader.ReadLine() ?? "").Split('\t');
        while (reader.ReadLine() is { } line)
        {
            if (line.Length == 0) continue;
            try
            {
                Read(header, line.Split('\t'));
            }
            catch (IndexOutOfRangeException)
            {
                // Rows read before this one stay usable, while the rest of the table is skipped.
                // The bad row itself adds nothing, because Read stores its job only in its last
                // step.
                DebugUtility.LogError($"{DatabasePath} lacks columns from here on: {line}");
                return;
            }
        }
    }

    public static Character? FindCharacter(string characterID)
    {
        LoadDatabase();
        int hash = characterID.GetHashCode();
        // The hash only sorts out most mismatches; different texts can share one, so the ID
        // decides. A null ID throws above.
        return mCharacters.FindLast(character => character.HashID == hash && character.CharacterID == characterID);
    }

    /// <summary>What a character wears in a job; its first clothes when it has none for that job.</summary>
    public static Job? FindCharacter(string characterID, string? jobResourceID)
    {
        if (FindCharacter(characterID) is not { } character) return null;
        // An empty job means NoJob. An unknown one gives index -1, which becomes 0 below and so
        // selects the first job; a character without jobs gives null.
        int index = character.IndexOfJob(string.IsNullOrEmpty(jobResourceID) ? NoJob : jobResourceID);
        return character.Jobs.ElementAtOrDefault(Math.Max(index, 0));
    }

    /// <summary>The character of that name, made anew if there is none.</summary>
    public static Character ReserveCharacter(string characterID)
    {
        // The stored object itself is returned, so changes to it show up in later lookups.
        if (FindCharacter(characterID) is { } known) return known;
        var character = new Character(characterID);
        mCharacters.Add(character);
        return character;
    }

    /// <summary>Sets a flag where the row has a number for it.</summary>
    public static void GetColumnsBool(string[]? columns, int index, ref bool flag)
    {
        // The cast turns -1, a column not found, into a huge number, so one comparison covers both
        // ends. "0" clears the flag and "2" sets it, while an empty cell or a word leaves it as it
        // was.
        if (columns is not null && (uint)index < (uint)columns.Length &&
            int.TryParse(columns[index], CultureInfo.InvariantCulture, out int value)) flag = value != 0;
    }

    /// <summary>
    /// Alpha is left out: red 255, green 128, blue 0 gives "255,128,0".
    /// </summary>
    public static string SerializeColor(Color32 color) => $"{color.R},{color.G},{color.B}";

    private static void Read(string[] header, string[] row)
    {
        // A column missing from the header gives index -1 and throws, as does a row that is too
        // short; LoadDatabase catches this. Flag, by contrast, tolerates both.
        string At(string column) => row[Array.IndexOf(header, column)];
        void Flag(string column, ref bool flag) => GetColumnsBool(row, Array.IndexOf(header, column), ref flag);

        var job = new Job(At("JOB"))
        {
            HairName = At("HAIR"),
            BodyName = At("BODY"),
            BodyTextureName = At("BODY_TEXTURE"),
            BodyAttachmentName = At("BODY_ATTACHMENT"),
            HeadName = At("HEAD"),
            HeadAttachmentName = At("HEAD_ATTACHMENT"),
            HairColor0 = GameUtility.ParseColor(At("HAIR_COLOR1")),
            HairColor1 = GameUtility.ParseColor(At("HAIR_COLOR2")),
            AssetPrefix = header.Contains("PREFIX") ? At("PREFIX") : "",
            ToolName = header.Contains("TOOL") ? At("TOOL") : "",
        };
        // Movable starts out true, so it takes an explicit 0 to turn it off; the other flags start
        // out false. They are passed by ref and so must remain fields, not properties.
        Flag("MOVABLE", ref job.Movable);
        Flag("IS_JOB_DOWNSTAND", ref job.IsJobDownstand);
        Flag("IS_JOB_DODGE", ref job.IsJobDodge);
        Flag("IS_JOB_DAMAGE", ref job.IsJobDamage);
        Flag("IS_JOB_STEP", ref job.IsJobStep);
        Flag("IS_JOB_FALLLOOP", ref job.IsJobFallloop);
        Flag("IS_JOB_JUMPLOOP", ref job.IsJobJumploop);
        Flag("IS_JOB_PICKUP", ref job.IsJobPickup);
        Flag("IS_JOB_FREEZE", ref job.IsJobFreeze);
        Flag("IS_JOB_GROGGY", ref job.IsJobGroggy);
        Flag("IS_NO_TURN", ref job.IsNoTurn);
        Flag("IS_USE_COMMON_ANIM", ref job.IsUseCommonAnim);
        Flag("IS_IGNORE_EXIST_FILE", ref job.IsIgnoreExistFile);
        ReserveCharacter(At("ID")).Jobs.Add(job);
    }

    public sealed class Character(string id)
    {
        /// <summary>Compared first, since numbers are quicker than texts.</summary>
        public int HashID = id.GetHashCode();
        /// <summary>
        /// Change this together with HashID, or FindCharacter no longer finds the entry.
        /// </summary>
        public string CharacterID = id;
        public List<Job> Jobs = [];

        /// <summary>
        /// Needs an exact match and gives -1 when there is none. If two rows name the same job, the
        /// earlier one counts.
        /// </summary>
        public int IndexOfJob(string jobID) => Jobs.FindIndex(job => job.JobID == jobID);
    }

    /// <summary>What a character wears in one job, and which clips it has only there.</summary>
    public sealed class Job
    {
        public int HashID;
        public string JobID;
        public string AssetPrefix;
        public string BodyName;
        public string BodyAttachmentName;
        public string BodyTextureName;
        public string HeadName;
        public string HairName;
        public string HeadAttachmentName;

        /// <summary>What is in hand, if it isn't the job's own tool.</summary>
        public string? ToolName;
        public Color32 HairColor0;
        public Color32 HairColor1;
        public bool Movable;
        public bool IsJobDownstand;
        public bool IsJobDodge;
        public bool IsJobDamage;
        public bool IsJobStep;
        public bool IsJobFallloop;
        public bool IsJobJumploop;
        public bool IsJobPickup;
        public bool IsJobFreeze;
        public bool IsJobGroggy;
        public bool IsNoTurn;
        public bool IsUseCommonAnim;

        /// <summary>Whether a shared clip is played is up to the skill, not to which clips exist.</summary>
        public bool IsIgnoreExistFile;

        /// <summary>
        /// Leaves JobID null and Movable false, unlike the constructor that takes an ID.
        /// </summary>
        public Job()
        {
        }

        public Job(string id)
        {
            JobID = id;
            // String hashes differ between runs of the program, so this value must not be saved.
            HashID = id.GetHashCode();
            HairColor0 = new(0, 0, 0);
            HairColor1 = new(0, 0, 0);
            Movable = true;
        }

        public Job(Job other) => TypeModel.Of(typeof(Job)).CopyFields(other, this);
    }
}
