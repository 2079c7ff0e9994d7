// One world lives in a process at a time, so test classes take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
