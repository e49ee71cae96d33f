/*
 * Checks downloaded files and writes them into the cache on a worker task, so that the downloading
 * side needn't wait for the disk. StartUnzip opens a queue and its worker, BeginUnzip adds jobs,
 * and FinishUnzip closes the queue and waits for the rest, while StopWorkers drops what hasn't
 * begun. mUnZipFileSize counts the bytes still in memory, and DownloadObserver reads it to decide
 * whether another download fits. An exception ends the worker, which Transfer notices through
 * UnzipFailed.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.IO.Hashing;

namespace VIDA;

// Another thread writes what arrived into the cache.
public partial class AssetDownloader
{
    private const int UnZipRequestJobCapacity = 10;
    private const int SaveExistFileSize = 10 * SIZE_MB, SaveExistFileNum = 100;

    private static long mUnZipFileSize;

    private BlockingCollection<UnzipJob>? mUnzipJobs;
    private Task? mUnzipThread;
    private volatile bool mUnzipAborted;
    private int mExistFileDownloadSize, mExistFileDownloadCount;

    /// <summary>Bytes that arrived and aren't written yet.</summary>
    public static long UnZipFileSize => Interlocked.Read(ref mUnZipFileSize);

    /// <summary>
    /// The worker blocks on an open queue, so a task that has completed before CompleteAdding was
    /// called must have thrown.
    /// </summary>
    private bool UnzipFailed => mUnzipThread is { IsCompleted: true };

    /// <summary>
    /// Without a queue this is true, as downloads that bypass the worker need. With one, 9 waiting
    /// jobs pass and 10 don't.
    /// </summary>
    public bool IsUnZipWorkerThreadNotTight() => mUnzipJobs is not { Count: >= UnZipRequestJobCapacity };

    private void StartUnzip(ThreadPriority priority)
    {
        (mExistFileDownloadSize, mExistFileDownloadCount, mUnzipAborted) = (0, 0, false);
        var jobs = mUnzipJobs = [];
        // List and folder are read once and handed over, so the worker keeps them even if
        // CurrentList changes meanwhile.
        var list = CurrentList;
        string folder = CachePath;
        mUnzipThread = Task.Factory.StartNew(
            () => UnzipThread2(jobs, folder, list, priority), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    private void UnzipThread2(BlockingCollection<UnzipJob> jobs, string folder, AssetList list, ThreadPriority priority)
    {
        Thread.CurrentThread.Priority = priority;
        foreach (var job in jobs.GetConsumingEnumerable())
        {
            // After an abort the remaining jobs are still taken out and subtracted, but not
            // written.
            if (!mUnzipAborted) Unzip(job, folder, list);
            Interlocked.Add(ref mUnZipFileSize, -job.Bytes.Length);
        }
    }

    private void BeginUnzip(byte[] bytes, string requestID)
    {
        if (CurrentList.FindItemByID(requestID) is not { } item || mUnzipJobs is not { IsAddingCompleted: false } jobs) return;
        // Counted before the job is added; otherwise the worker could subtract first and push the
        // total below zero.
        Interlocked.Add(ref mUnZipFileSize, bytes.Length);
        jobs.Add(new UnzipJob(bytes, item));
    }

    private IEnumerator FinishUnzip()
    {
        if (mUnzipThread is not { } thread) yield break;
        mUnzipJobs!.CompleteAdding();
        // WhenAny completes without throwing even if the worker failed, which is why the exception
        // is read separately afterwards.
        yield return new BackgroundWork(() => Task.WhenAny(thread).Wait());
        if (thread.Exception?.InnerException is { } e) Fail(e);
        ForgetUnzip();
    }

    private void StopWorkers()
    {
        mDownloadObserver?.Dispose();
        mDownloadObserver = null;
        if (mUnzipThread is not { } thread) return;
        // Set before the wait, which then lasts no longer than the job in hand.
        mUnzipAborted = true;
        mUnzipJobs!.CompleteAdding();
        Task.WhenAny(thread).Wait();
        ForgetUnzip();
    }

    private void ForgetUnzip()
    {
        mUnzipJobs!.Dispose();
        (mUnzipJobs, mUnzipThread) = (null, null);
        // A job that threw never subtracted its bytes, and a leftover would hold back later
        // downloads.
        Interlocked.Exchange(ref mUnZipFileSize, 0);
    }

    private void Unzip(UnzipJob job, string folder, AssetList list)
    {
        var item = job.Item;
        string file = folder + item.IDStr;
        try
        {
            // The hash covers the bytes as they arrived, before any decompression.
            if (job.Bytes.Length == 0 || XxHash32.HashToUInt32(job.Bytes) != item.Hash) throw new InvalidDataException($"{item.IDStr} ({item.Path}) arrived damaged.");
            File.WriteAllBytes(file, job.Bytes);
            if ((item.Flags & AssetBundleFlags.IsCombined) != 0) Split((item.Flags & AssetBundleFlags.Compressed) != 0 ? NativePlugin.DecompressFile(file) : job.Bytes, file, folder, list);
        }
        catch
        {
            // Removes a damaged or half-written file; rethrowing then ends the worker.
            File.Delete(file);
            item.Exist = false;
            throw;
        }
        Found(item);
        mExistFileDownloadSize += item.Size;
        // Saves the list once the sizes add up to more than SaveExistFileSize, or at the 101st
        // file since the last save.
        if (mExistFileDownloadSize <= SaveExistFileSize && ++mExistFileDownloadCount <= SaveExistFileNum) return;
        (mExistFileDownloadSize, mExistFileDownloadCount) = (0, 0);
        CreateExistFile();
    }

    private static void Split(byte[]? content, string file, string folder, AssetList list)
    {
        if (content is null) throw new InvalidDataException($"Failed to decompress file [{file}]");
        using var reader = new BinaryReader(new MemoryStream(content));
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            uint id = reader.ReadUInt32();
            byte[] bytes = reader.ReadBytes(reader.ReadInt32());
            var item = list.FindItemByID(id) ?? throw new InvalidDataException($"{file} holds the unknown file {id:x8}.");
            // ReadBytes returns fewer bytes at the end of the stream instead of throwing, so a
            // cut-off bundle shows up here.
            if (bytes.Length != item.Size) throw new EndOfStreamException($"{file} ends too early.");
            File.WriteAllBytes(folder + item.IDStr, bytes);
            Found(item);
        }
    }

    private static void Found(AssetList.Item item)
    {
        item.Exist = true;
        mExistFile.Add(new ExistAssetList(item.ID, item.Index));
    }

    private sealed record UnzipJob(byte[] Bytes, AssetList.Item Item);
}
