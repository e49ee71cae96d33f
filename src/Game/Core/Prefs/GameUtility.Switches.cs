/*
 * Declares the on/off settings as static objects that pair a storage key with a default. The
 * objects hold no current value: reading one, often through its conversion to bool, asks the store
 * each time, and a missing key gives the default. Setting Value writes 1 or 0 but doesn't flush,
 * so a change that must survive needs PlayerPrefsUtility.Save afterwards. Two of the settings can
 * also be forced by the server's environment flags.
 */
using static VIDA.PlayerPrefsUtility;
using EnvironmentFlagBit = Vrn.App.Environment.EnvironmentFlagBit;

namespace VIDA;

/// <summary>Settings that are on or off.</summary>
public static partial class GameUtility
{
    /// <summary>
    /// Changing a default here takes effect at once for players with nothing stored under the key,
    /// and leaves the others as they are.
    /// </summary>
    public static readonly BooleanConfig Config_InternalGameplayUlmy = new("InternalGameplay", true);
    public static readonly BooleanConfig Config_ShowDownloadWarnings = new("DownloadWarnings", true);
    public static readonly BooleanConfig Config_TutorialDownloads = new("TutorialDownloads", false);
    public static readonly BooleanConfig Config_ToggleDownloadPrompt = new("ToggleDownloadPrompt", false);
    public static readonly BooleanConfig Config_ToggleVibrateStory = new("ToggleVibrateStory", false);
    public static readonly BooleanConfig Config_ToggleVibrateMulti = new("ToggleVibrateMulti", false);
    /// <summary>
    /// The stored name differs from the field's, here and on the next line. Renaming the field is
    /// harmless; changing the string drops what players have stored.
    /// </summary>
    public static readonly BooleanConfig Config_SeenTitleAFTrackingPopup = new("ViewAllowAFPopup", false);
    public static readonly BooleanConfig Config_ToggleAllowAFDataCollection = new("ToggleAllowAFTracking", false);
    public static readonly BooleanConfig Config_UseAssetBundles = new(USE_ASSETBUNDLES, false);
    /// <summary>
    /// Reads as off just when 0 is stored and the server's flag is clear. With the flag set it is
    /// on whatever is stored, and the stored 0 counts again once the flag is gone.
    /// </summary>
    public static readonly BooleanConfigWithEnvBitFlagCheck Config_UseSerializedParams =
        new(USE_SERIALIZED_PARAMS, true, EnvironmentFlagBit.ENV_FLG_FORCE_SERIALIZATION, true);
    public static readonly BooleanConfigWithEnvBitFlagCheck Config_UseEncryption =
        new(USE_ENCRYPTION, true, EnvironmentFlagBit.ENV_FLG_FORCE_ENCRYPTION, true);
    public static readonly BooleanConfig Config_UseDevServer = new(DEBUG_USE_DEV_SERVER, false);
    public static readonly BooleanConfig Config_UseAwsServer = new(DEBUG_USE_AWS_SERVER, false);
    public static readonly BooleanConfig Config_NewGame = new(DEBUG_NEWGAME, false);
    public static readonly BooleanConfig Config_UseLocalData = new(DEBUG_USE_LOCAL_DATA, false);
    public static readonly BooleanConfig Config_UseServerData = new(DEBUG_USE_SERVER_DATA, false);
    public static readonly BooleanConfig Config_AutoPlayMark = new(DEBUG_AUTO_MARK, false);
    /// <summary>
    /// Not to be mixed up with Config_UseAutoPlay below: the keys are "AutoPlay" and "UseAutoPlay",
    /// and setting one leaves the other alone.
    /// </summary>
    public static readonly BooleanConfig Config_AutoPlay = new(DEBUG_AUTOPLAY, false);
    public static readonly BooleanConfig Config_UseAutoPlay = new(CONFIG_USE_AUTO_PLAY, false);

    /// <summary>
    /// Automatic play was switched on in the middle of a battle. That holds for quests that are won already; whoever comes to a new one leads
    /// the crew, unless the player has said otherwise before it.
    /// </summary>
    public static readonly BooleanConfig Config_AutoPlaySinceBattle = new("UseAutoPlaySinceBattle", false);

    public static readonly BooleanConfig Config_AutoMode_Treasure = new(CONFIG_USE_AUTOMODE_TREASURE, false);
    public static readonly BooleanConfig Config_AutoMode_DisableSkill = new(CONFIG_USE_AUTOMODE_DISABLE_SKILL, false);
    /// <summary>
    /// This and the zoom effect start on, unlike the automatic play settings around them.
    /// </summary>
    public static readonly BooleanConfig Config_DirectionCut = new(CONFIG_USE_DIRECTIONCUT, true);
    public static readonly BooleanConfig Config_ZoomEffect = new(CONFIG_USE_ZOOMEFFECT, true);
    public static readonly BooleanConfig Config_UseBattleSpeed = new(CONFIG_USE_BATTLE_SPEED, false);
    /// <summary>
    /// The three Multi settings have keys of their own and don't fall back to their counterparts
    /// above. With Config_UseAutoPlay on and nothing stored here, this one still reads as off.
    /// </summary>
    public static readonly BooleanConfig Config_UseAutoPlayMulti = new(CONFIG_USE_AUTO_PLAY_MULTI, false);
    public static readonly BooleanConfig Config_AutoMode_TreasureMulti = new(CONFIG_USE_AUTOMODE_TREASURE_MULTI, false);
    public static readonly BooleanConfig Config_AutoMode_DisableSkillMulti = new(CONFIG_USE_AUTOMODE_DISABLE_SKILL_MULTI, false);
    /// <summary>
    /// RM, VS and Draft are likewise stored apart from each other and from the two settings before
    /// them.
    /// </summary>
    public static readonly BooleanConfig Config_UseAutoPlayRM = new(CONFIG_USE_AUTO_PLAY_RM, false);
    public static readonly BooleanConfig Config_UseAutoPlayVS = new(CONFIG_USE_AUTO_PLAY_VS, false);
    public static readonly BooleanConfig Config_UseAutoPlayDraft = new(CONFIG_USE_AUTO_PLAY_DRAFT, false);
    /// <summary>
    /// Stamina notices are on until switched off, news notices off until switched on.
    /// </summary>
    public static readonly BooleanConfig Config_UsePushStamina = new(CONFIG_USE_PUSH_STAMINA, true);
    public static readonly BooleanConfig Config_UsePushNews = new(CONFIG_USE_PUSH_NEWS, false);
    public static readonly BooleanConfig Config_ChatState = new(CONFIG_USE_CHAT_STATE, true);
    /// <summary>
    /// Stored under "StampState", so a search of the store for the field's name finds nothing.
    /// </summary>
    public static readonly BooleanConfig Config_MultiState = new(CONFIG_USE_STAMP_STATE, true);
    public static readonly BooleanConfig Config_ChargeDisp = new(CONFIG_USE_CHARGE_DISP, true);
    public static readonly BooleanConfig Config_IsEnableShowSizeBeforeDownloading = new(IS_ENABLE_SHOW_SIZE_BEFORE_DOWNLOADING, true);
}
