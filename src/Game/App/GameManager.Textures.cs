namespace VIDA;

// Pictures for widgets. A long list has them over several frames, so that it holds up none. A widget without any would be a white square.
public partial class GameManager
{
    private readonly List<TextureRequest> mTextureRequests = [];

    /// <summary>Fills the widget with a picture as soon as that is there; without a path it stays empty.</summary>
    public void ApplyTextureAsync(RawImage? target, string? path)
    {
        if (!target) return;
        var request = mTextureRequests.Find(r => r.Target == target);
        if (request?.Path == path && request is not null) return;
        if (request is not null && !string.IsNullOrEmpty(path))
        {
            (request.Request, request.Path) = (null, path);
            return;
        }
        target!.Texture = GameUtility.TransparentTexture;
        if (request is not null) mTextureRequests.Remove(request);
        if (string.IsNullOrEmpty(path)) return;
        request = new TextureRequest(target, path);
        mTextureRequests.Add(request);
        RequestTexture(request);
    }

    public void CancelTextureLoadRequest(RawImage target)
    {
        int index = mTextureRequests.FindIndex(r => r.Target == target);
        if (index >= 0) mTextureRequests.RemoveAt(index);
    }

    private static bool RequestTexture(TextureRequest request)
    {
        request.Request = AssetManager.LoadAsync<Texture>(request.Path);
        return Apply(request);
    }

    private static bool Apply(TextureRequest request)
    {
        if (request.Request is { isDone: false }) return false;
        request.Target.Texture = request.Request?.asset as Texture ?? GameUtility.TransparentTexture;
        return true;
    }

    private void UpdateTextureLoadRequests()
    {
        for (int i = 0; i < mTextureRequests.Count;)
        {
            var request = mTextureRequests[i];
            if (!request.Target || request.Request is not null && Apply(request)) mTextureRequests.RemoveAt(i);
            else i++;
            if (request.Target && request.Request is null) RequestTexture(request);
        }
    }

    private sealed class TextureRequest(RawImage target, string path)
    {
        public readonly RawImage Target = target;
        public string Path = path;
        public LoadRequest? Request;
    }
}
