/*
 * Gives each counter of CriticalSection its bit; a fifth kind needs a larger NumMasks there.
 */
namespace VIDA;

[Flags]
public enum CriticalSections
{
    Default = 1,
    Network = 2,
    SceneChange = 4,
    ExDownload = 8,
}
