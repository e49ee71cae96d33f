/*
 * Loads the master and quest documents into the store and the quest lists, and reports the outcome
 * as a LoadMasterDataResult. The public reload methods differ in how they fill the store, but all
 * go through Reload, which reads, compares the digest, parses or unpacks, and fills. For packed
 * data, MasterDataInBinary.Load has to run first and its object be handed in; with null, text is
 * used. InitAlterHash must come before a reload if digests are to be compared, since CheckDigest
 * does nothing without DigestHash.
 */
using Jx;
using Vrn.Network.Encoding;

namespace VIDA;

// Loading master data: two documents, each as text or packed, and what is told when that fails.
public partial class GameManager
{
    public const string MasterParamPath = "Data/MasterParam", MasterParamSerializedPath = "Data/MasterParamSerialized";
    public const string QuestParamPath = "Data/QuestParam", QuestParamSerializedPath = "Data/QuestParamSerialized";

    /// <summary>
    /// Text of the last exception that ReloadMasterData met. A later load without an exception
    /// leaves it standing, and the loads with a language do not write it.
    /// </summary>
    private string? mReloadMasterDataError;

    /// <summary>What the player has yet to be told about the last load; empty if nothing.</summary>
    public string MasterDataLoadErrorMessage = "";

    public enum ELoadMasterDataResult
    {
        /// <summary>
        /// Zero is the default of the struct below, so a result that nobody has filled does not
        /// pass for a success.
        /// </summary>
        NOT_YET_MATE = 0,
        SUCCESS = 1,
        ERROR_MASTER_PARAM_DECRYPT = 2,
        ERROR_QUEST_PARAM_DECRYPT = 3,
        ERROR_QUEST_DROP_PARAM_DECRYPT = 4,
        ERROR_MASTER_PARAM_DESERIALIZE = 5,
        ERROR_QUEST_PARAM_DESERIALIZE = 6,
        ERROR_OTHER = 7,
    }

    public struct LoadMasterDataResult
    {
        public Exception? Exception;
        public ELoadMasterDataResult Result;
        /// <summary>
        /// Filled where an exception was caught in Reload or Unpack. It stays null on success and
        /// when MasterDataInBinary.Load refuses.
        /// </summary>
        public FlowNode_SendLogMessage.SendLogGenerator? LogData;
    }

    /// <summary>The packed documents as they lie on the disk.</summary>
    public class MasterDataInBinary
    {
        public byte[]? MasterBytes;
        public byte[]? QuestBytes;
        public LoadMasterDataResult LoadResult;

        public MasterDataInBinary Load(bool serialized, bool encrypted)
        {
            if (serialized)
            {
                MasterBytes = AssetManager.LoadBinaryData(Horizon.FileOf(MasterParamSerializedPath), true);
                QuestBytes = AssetManager.LoadBinaryData(Horizon.FileOf(QuestParamSerializedPath), true);
                // Success here says only that both reads were made. Missing or empty bytes come to
                // light later, when Present throws inside Reload.
                LoadResult.Result = ELoadMasterDataResult.SUCCESS;
                return this;
            }
            // The refusal is stored, not thrown; Reload hands this result on unchanged.
            LoadResult.Exception = new InvalidOperationException("MessagePackのシリアライズされていない暗号化だけされたマスタデータは未対応");
            LoadResult.Result = ELoadMasterDataResult.ERROR_OTHER;
            return this;
        }
    }

    // Digests of the documents: what the server announced, what was reported before, and what is to be reported.
    public string? DigestHash { get; set; }
    public string? QuestDigestHash { get; set; }
    public string? PrevCheckHash { get; set; }
    public string? AlterCheckHash { get; set; }

    /// <summary>Takes the digests that the server announced.</summary>
    public void InitAlterHash(string? digest, string? quest_digest)
    {
        // Without a master digest nothing is taken, not even the quest digest, and the earlier
        // values stay.
        if (string.IsNullOrEmpty(digest)) return;
        DigestHash = digest;
        if (PlayerPrefsUtility.HasKey(PlayerPrefsUtility.ALTER_PREV_CHECK_HASH))
            PrevCheckHash = PlayerPrefsUtility.GetString(PlayerPrefsUtility.ALTER_PREV_CHECK_HASH);
        if (!string.IsNullOrEmpty(quest_digest)) QuestDigestHash = quest_digest;
    }

    public LoadMasterDataResult ReloadMasterDataWithLanguage(string? language, MasterDataInBinary? binary) =>
        ReloadMasterDataWithLanguage(language, null, null, binary);

    /// <summary>Fills the store and the quest lists. Never throws: what went wrong is in the result.</summary>
    public LoadMasterDataResult ReloadMasterDataWithLanguage(string? language, string? master, string? quest, MasterDataInBinary? binary) =>
        Reload(json => Deserialize(language ?? "", json), json => Deserialize(language ?? "", json), master, quest, binary, out _);

    public LoadMasterDataResult ReloadMasterData(MasterDataInBinary? binary) => ReloadMasterData(null, null, binary);

    /// <summary>As above, without translated texts, and adding to what is there.</summary>
    public LoadMasterDataResult ReloadMasterData(string? master, string? quest, MasterDataInBinary? binary)
    {
        // The lambda drops the bool of Deserialize2, which an Action cannot return. When the store
        // answers false, the load therefore still goes on to the quests and can end in SUCCESS.
        var result = Reload(json => Deserialize2(json), Deserialize, master, quest, binary, out string? error);
        mReloadMasterDataError = error ?? mReloadMasterDataError;
        return result;
    }

    public bool Deserialize(string language, JSON_MasterParam json)
    {
        // The words are put into the document itself, so this has to come before the store copies
        // texts out of it.
        Words.Translate(json);
        bool filled = mMasterParam.Deserialize(language, json);
        if (filled) mMasterParam.CacheReferences();
        return filled;
    }

    /// <summary>
    /// Unlike its two neighbours, this one caches references and returns true whatever the store
    /// did.
    /// </summary>
    public bool Deserialize(JSON_MasterParam json)
    {
        mMasterParam.Deserialize(json);
        mMasterParam.CacheReferences();
        return true;
    }

    public bool Deserialize2(JSON_MasterParam json)
    {
        bool filled = mMasterParam.Deserialize2(json);
        // The log is dumped whether or not the store was filled; references are cached only if it
        // was.
        mMasterParam.DumpLoadedLog();
        if (filled) mMasterParam.CacheReferences();
        return filled;
    }

    private LoadMasterDataResult Reload(
        Action<JSON_MasterParam> fillStore, Action<Json_QuestList> fillQuests, string? master, string? quest, MasterDataInBinary? binary, out string? error)
    {
        error = null;
        // Horizon.Limit gets the same document before the filler does, so the filler reads what
        // Limit has left of it. If Limit throws, the filler does not run.
        fillStore = (Action<JSON_MasterParam>)Horizon.Limit + fillStore; // one after the other
        fillQuests = (Action<Json_QuestList>)Horizon.Limit + fillQuests;
        var success = new LoadMasterDataResult { Result = ELoadMasterDataResult.SUCCESS };
        // During a relogin nothing is read or replaced, yet callers are told SUCCESS.
        if (mRelogin) return success;
        try
        {
            if (binary == null)
            {
                // Only null is replaced by the file. An empty string counts as given and makes
                // Parse throw.
                master ??= AssetManager.LoadTextData(MasterParamPath);
                // A missing text is hashed as zero bytes, so that the check can run; Parse then
                // throws on the null.
                CheckDigest(master == null ? [] : System.Text.Encoding.UTF8.GetBytes(master));
                // The store comes before the quests because ReadFields calls into mMasterParam
                // while the quest document is read.
                fillStore(Parse<JSON_MasterParam>(master));
                fillQuests(Parse<Json_QuestList>(quest ?? AssetManager.LoadTextData(QuestParamPath)));
                return success;
            }

            if (binary.LoadResult.Result != ELoadMasterDataResult.SUCCESS) return binary.LoadResult;
            byte[] bytes = Present(binary.MasterBytes, "Cannot load MessagePack-serialized MasterParam!");
            string? digest = CheckDigest(bytes);
            // The master digest is already known from the check, so the failure report gets it
            // without hashing again.
            if (Unpack<JSON_MasterParam>(bytes, ELoadMasterDataResult.ERROR_MASTER_PARAM_DESERIALIZE, DigestHash, () => digest, out var failed) is not { } store)
                return failed;
            fillStore(store);

            bytes = Present(binary.QuestBytes, "Cannot load MessagePack-serialized QuestParam!");
            // Here the digest is worked out only if unpacking fails. The lambda reads bytes at
            // that moment, when it holds the quest file and no longer the master file.
            if (Unpack<Json_QuestList>(bytes, ELoadMasterDataResult.ERROR_QUEST_PARAM_DESERIALIZE, QuestDigestHash, () => DigestOf(bytes), out failed) is not { } quests)
                return failed;
            fillQuests(quests);
            return success;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            error = e.ToString();
            // A loaded store was not touched. Half a store must not stay: the next try would add its rows a second time.
            if (!mMasterParam.Loaded) mMasterParam = new MasterParam { mDeserializeTime = mMasterParam.mDeserializeTime };
            var log = new FlowNode_SendLogMessage.SendLogGenerator();
            log.Add("LoadMasterDataException", e.Message);
            log.Add("StackTrace", e.StackTrace);
            return new LoadMasterDataResult { Exception = e, Result = ELoadMasterDataResult.ERROR_OTHER, LogData = log };
        }

        // Null and an empty array are treated alike. The exception is caught by Reload itself and
        // becomes ERROR_OTHER, not a deserialize error.
        static byte[] Present(byte[]? bytes, string complaint) => bytes is { Length: > 0 } ? bytes : throw new InvalidOperationException(complaint);

        static T Parse<T>(string? text) where T : class =>
            string.IsNullOrEmpty(text) ? throw new InvalidJSONException() : RecordJson.Read<T>(text);
    }

    /// <summary>
    /// Returns null exactly when failed has been filled. Exceptions from decoding are turned into a
    /// result with the given code, except InvalidJSONException, which passes through to Reload and
    /// ends as ERROR_OTHER.
    /// </summary>
    private static T? Unpack<T>(
        byte[] bytes, ELoadMasterDataResult code, string? announced, Func<string?> loaded, out LoadMasterDataResult failed) where T : class
    {
        failed = default;
        try
        {
            return SerializerCompressorHelper.Decode<T>(bytes, true, CompressMode.None, printExceptions: false) ?? throw new InvalidJSONException();
        }
        catch (Exception e) when (e is not InvalidJSONException)
        {
            string? digest = loaded();
            var log = new FlowNode_SendLogMessage.SendLogGenerator();
            log.Add(code.ToString(), e.Message);
            log.Add("StackTrace", e.StackTrace);
            log.Add("NetworkDigest", announced);
            log.Add("LoadedDigest", digest);
            log.Add("HashMatch", announced == digest ? "true" : "false");
            log.Add("DataLength", bytes.Length.ToString());
            failed = new LoadMasterDataResult { Exception = e, Result = code, LogData = log };
            return null;
        }
    }

    /// <summary>Remembers a digest that is neither the announced one nor reported already.</summary>
    private string? CheckDigest(byte[] bytes)
    {
        if (string.IsNullOrEmpty(DigestHash)) return null;
        string digest = DigestOf(bytes);
        bool reported = !string.IsNullOrEmpty(PrevCheckHash) && PrevCheckHash == digest;
        // With "A" announced and "B" reported before, a file of digest "C" is remembered, while
        // "A" and "B" leave AlterCheckHash as it was.
        if (!reported && digest != DigestHash) AlterCheckHash = digest;
        return digest;
    }

    /// <summary>What the server announces of a table's file.</summary>
    public static string DigestOf(byte[] bytes)
    {
        // The packed files are hashed as they were read, before unpacking, so any change to the
        // bytes beforehand would change the digest.
        var md5 = new MD5();
        md5.Create();
        return md5.Calc(bytes)!;
    }
}
