namespace VIDA;

/// <summary>What kind of file a download is, and which groups it belongs to.</summary>
[Flags]
public enum AssetBundleFlags
{
    Compressed = 1,
    RawData = 2,
    Required = 4,
    Scene = 8,
    Tutorial = 16,
    Multiplay = 32,
    StreamingAsset = 64,
    TutorialMovie = 128,
    Persistent = 256,
    DiffAsset = 512,
    iOSRequire = 1024,
    Home = 2048,
    IsLanguage = 4096,
    IsCombined = 8192,
    IsFolder = 16384,
}
