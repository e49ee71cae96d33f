using System.Collections;

namespace VIDA;

// The clips that a figure knows, by the names they play under.
public partial class AnimationPlayer
{
    private readonly Dictionary<string, AnimDef?> mLoadedAnimations = [];
    private readonly List<AnimLoadRequest> mAnimLoadRequests = [];

    public int LoadingAnimationCount => mAnimLoadRequests.Count;

    public virtual bool IsLoading => mAnimLoadRequests.Count > 0;

    public virtual float LoadProgress
    {
        get
        {
            int all = mLoadedAnimations.Count + mAnimLoadRequests.Count;
            return all == 0 ? 0 : 1 - mAnimLoadRequests.Count / (float)all;
        }
    }

    public void AddAnimation(string id, AnimDef animation) => mLoadedAnimations[id] = animation;

    /// <summary>A clip that can be played.</summary>
    public AnimDef? FindAnimation(string id) => GetAnimation(id) is { IsValid: true } found ? found : null;

    public AnimDef? GetAnimation(string id) => mLoadedAnimations.GetValueOrDefault(id).OrNull();

    public float GetLength(string id) => FindAnimation(id)?.Length ?? 0;

    /// <summary>Forgets a clip. Where it plays already, it goes on.</summary>
    public void UnloadAnimation(string id) => mLoadedAnimations.Remove(id);

    public void LoadAnimationAsync(string id, string path)
    {
        mAnimLoadRequests.Add(new() { id = id, path = path, request = AssetManager.LoadAsync<AnimDef>(path) });
        StartTask(AsyncLoadAnimation());
    }

    /// <summary>Loads a clip that many skills share; its events then follow the skill.</summary>
    public void LoadCommonAnimationAsync(string id, string path, SkillParam skill)
    {
        (common_skill_id, skill_param) = (id, skill);
        LoadAnimationAsync(id, path);
    }

    /// <summary>A copy with events of its own, since events remember what they do.</summary>
    public static AnimDef CreateInstance(AnimDef asset)
    {
        var copy = Objects.Copy(asset);
        copy.Name = asset.Name;
        copy.events = [.. asset.events.Where(static e => e).Select(static e => Twin(e!))];
        return copy;

        static AnimEvent Twin(AnimEvent e)
        {
            var twin = Objects.Copy(e);
            twin.Name = e.Name;
            return twin;
        }
    }

    // Goes on after an error too: whoever waits for the figure waits for all that is on its way.
    private IEnumerator AsyncLoadAnimation()
    {
        do
        {
            for (int i = mAnimLoadRequests.Count - 1; i >= 0; i--)
            {
                var load = mAnimLoadRequests[i];
                if (load.request is { isDone: false }) continue;
                if (load.request?.asset is not AnimDef asset)
                {
                    DebugUtility.LogError("Failed to load animation > " + load.path);
                    asset = AnimDef.DefaultEmptyAnimation;
                }
                DebugUtility.Log($"LOAD > {asset} as {load.id}");
                mLoadedAnimations[load.id] = CreateInstance(asset);
                mAnimLoadRequests.RemoveAt(i);
            }
            if (!string.IsNullOrEmpty(common_skill_id)) RewriteAnimDef();
            yield return WaitFor.EndOfFrame;
        }
        while (mAnimLoadRequests.Count > 0);
    }

    /// <summary>A clip on its way.</summary>
    public sealed class AnimLoadRequest
    {
        public string id;
        public string path;
        public LoadRequest? request;
    }
}
