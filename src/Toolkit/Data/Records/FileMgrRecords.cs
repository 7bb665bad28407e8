namespace Brimwold;

/// <summary>Records of their own format, in the folder of all records.</summary>
public static class FileMgrRecords
{
    extension(FileMgr)
    {
        public static string get_file_path(string fileid) => "data/" + fileid;

        /// <summary>Leaves it empty.</summary>
        public static void remove_local_file(string fileid) => FileUtils.SaveFile(FileMgr.get_file_path(fileid), [], encrypt: false);

        /// <summary>A damaged file gives the record as far as it could be read.</summary>
        public static T read_local_file<T>(string fileid) where T : FileStreamBase, new()
        {
            byte[]? bytes = FileUtils.ReadFile(FileMgr.get_file_path(fileid), encrypt: true);
            var record = new T();
            try
            {
                if (bytes is { Length: > 0 }) record.ReadFromStream(bytes);
                else record.CreateFile();
            }
            catch (Exception failure) { GLog.LogError("FileMgr.read_local_file {0} -> {1}", typeof(T).Name, failure); }
            FileStreamBase.debug("read_local_file : {0}", fileid);
            return record;
        }
    }
}
